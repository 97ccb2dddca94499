using Engine;

namespace Brask.Sarvik;

/// <summary>Chooses the graphics quality for this device.</summary>
public sealed class RenderProfileManager : Component
{
    public static RenderProfile? GetActiveProfile() => null;

    public sealed class RenderingProfileWrapper
    {
        public List<RenderProfile> profiles { get; set; } = [];
    }
}
