namespace Engine;

/// <summary>The arc that a band follows.</summary>
/// <param name="From">The start angle in degrees: 0 is ahead, 90 to the left.</param>
/// <param name="Rise">The height gained by its end.</param>
/// <param name="Lean">The tilt in degrees: 0 lies flat, 90 stands upright.</param>
internal readonly record struct Bend(float Radius, float Width, float From, float To, float Rise, float Lean);
