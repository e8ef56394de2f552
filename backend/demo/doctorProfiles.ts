import type { PracticeListing } from "@/doctor/profile/practice";
import type { DoctorProfessionalProfile, EducationEntry } from "@/doctor/profile/professionalProfile";
import { DEMO_IDS } from "./people";

interface DemoProfile {
  daysAgo: number;
  details: DoctorProfessionalProfile;
  studies: Omit<EducationEntry, "id">[];
  practice?: Partial<PracticeListing>;
}

const ELENAS_LINK = "https://www.google.com/maps/place/Consulta+Mart%C3%ADn+Soler/@40.4279,-3.7018,17z";

/** What the demonstration doctors registered with. Both have sent their two documents. */
export const demoDoctorProfiles: Record<string, DemoProfile> = {
  [DEMO_IDS.doctor]: {
    daysAgo: 420,
    details: {
      date_of_birth: "1983-05-17",
      country: "España",
      address: "Calle de Fuencarral 84",
      city: "Madrid",
      postal_code: "28004",
      latitude: 40.4279,
      longitude: -3.7018,
      specialty: "Medicina Familiar y Comunitaria",
      subspecialties: "Hipertensión y diabetes",
      medical_license: "282811507",
      years_of_experience: 14,
      professional_college: "Colegio de Médicos de Madrid",
      insurance_company: "Vidamar Salud, Brisalud, Previsora del Sur, Mutua Almenara",
      google_maps_url: ELENAS_LINK,
      languages: ["Español", "Inglés"],
      professional_description:
        "Médica de familia. Acompaño a mis pacientes en la prevención y en el control de la tensión, la diabetes y la tiroides.",
    },
    studies: [
      {
        degree: "Licenciatura en Medicina",
        institution: "Universidad de Madrid",
        start_year: 2001,
        end_year: 2007,
      },
      {
        degree: "Especialidad en Medicina Familiar y Comunitaria",
        institution: "Hospital Universitario del Norte",
        start_year: 2008,
        end_year: 2012,
      },
    ],
    practice: {
      business_name: "Consulta Martín Soler",
      category: "Medicina de familia",
      phone_number: "+34 910 000 011",
      formatted_address: "Calle de Fuencarral 84, 28004 Madrid",
      latitude: 40.4279,
      longitude: -3.7018,
      opening_hours: {
        monday: "09:00 - 13:00",
        tuesday: "16:00 - 19:30",
        wednesday: "09:00 - 13:00",
        thursday: "16:00 - 19:30",
        friday: "09:00 - 13:00",
      },
    },
  },
  [DEMO_IDS.pending]: {
    daysAgo: 1,
    details: {
      date_of_birth: "1989-11-02",
      country: "España",
      phone: "+34 600 888 999",
      address: "Calle de la Paz 12",
      city: "Valencia",
      latitude: 39.4734,
      longitude: -0.3728,
      specialty: "Cardiología",
      medical_license: "464620318",
      years_of_experience: 6,
      professional_college: "Colegio de Médicos de Valencia",
      languages: ["Español"],
      professional_description: "Cardiólogo clínico, dedicado a la insuficiencia cardiaca.",
    },
    studies: [],
  },
};

/** What every short link to the map leads to here: no map service is asked. */
export const demoMapPlace = {
  name: "Clínica Alameda",
  address: "Calle de la Alameda 12, 28014 Madrid",
  lat: 40.4118,
  lng: -3.6941,
};
