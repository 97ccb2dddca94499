using Engine;

namespace Brask.Sarvik;

/// <summary>Hides a prop on devices whose environment detail is too low for it.</summary>
public sealed class PropsController : Component
{
    /// <summary>The lowest detail at which the prop shows.</summary>
    public PropLOD currentPropLOD;

    public enum PropLOD
    {
        Low,
        Medium,
        High,
    }

    protected override void OnStart()
    {
        if (BraskBootParams.HasAppLaunched && Enum.TryParse(RenderProfileManager.GetActiveProfile()?.enviro_detail, out PropLOD detail)
            && detail < currentPropLOD)
            Object.Active = false;
    }
}
