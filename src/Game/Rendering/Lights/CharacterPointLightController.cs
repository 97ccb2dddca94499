namespace Brask;

/// <summary>A point light that lights characters.</summary>
public sealed class CharacterPointLightController : PointLightController;
