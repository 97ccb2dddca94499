namespace Brask;

/// <summary>The light of an effect. It reaches characters and, on rich profiles, the ground.</summary>
public sealed class CharacterPointLightController : PointLightController
{
    protected override void OnEnable()
    {
        Setup();
        Evaluate();
    }

    /// <summary>It keeps its slot, dark, until a newer light needs it.</summary>
    protected override void OnDisable() => hasBeenSetup = false;
}
