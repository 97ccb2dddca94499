namespace Brask;

/// <summary>The light of a lamp or a fire. Its pool is painted on the ground, so it only has to light those who pass.</summary>
public sealed class EnvironmentPointLightController : PointLightController
{
    protected override void OnStart()
    {
        Setup();
        Evaluate();
    }
}
