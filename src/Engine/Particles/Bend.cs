namespace Engine;

/// <summary>How a band lies round its circle.</summary>
/// <param name="From">Where it begins, in degrees: 0 ahead, 90 to the left.</param>
/// <param name="Rise">How far it has climbed at its end.</param>
/// <param name="Lean">0 spreads it outwards, 90 upwards.</param>
internal readonly record struct Bend(float Radius, float Width, float From, float To, float Rise, float Lean);
