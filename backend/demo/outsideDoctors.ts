const mornings = "09:00 - 14:00";
const allDay = "09:00 - 19:00";

/** Practices that the back office has loaded from the map. They have no account, and can't be booked here. */
export const demoOutsideDoctors = [
  {
    business_name: "Dra. Pilar Quintana Roig",
    specialty: "Cardiología",
    category: "Cardiólogo",
    phone_number: "+34 910 200 201",
    formatted_address: "Calle de Alcalá 120, Madrid",
    city: "Madrid",
    latitude: 40.4247,
    longitude: -3.6761,
    website_url: "https://www.cardioquintana.example",
    booking_url: "https://citas.cardioquintana.example",
    opening_hours: { monday: allDay, tuesday: mornings, thursday: allDay, friday: mornings },
    google_rating: 4.7,
    google_reviews_count: 86,
  },
  {
    business_name: "Dr. Tomás Eguren Sala",
    specialty: "Urología",
    category: "Urólogo",
    phone_number: "+34 910 200 202",
    formatted_address: "Calle de Ferraz 45, Madrid",
    city: "Madrid",
    latitude: 40.4292,
    longitude: -3.7197,
    website_url: "https://www.urologiaeguren.example",
    booking_url: "",
    opening_hours: { monday: mornings, wednesday: allDay, saturday: "Cerrado" },
    google_rating: 4.4,
    google_reviews_count: 31,
  },
];
