using Brask.Sarvik;

namespace Brask.Client;

/// <summary>The graphics quality that the server recommends for this device.</summary>
public sealed class RenderProfileResponse
{
    public RenderProfile? RenderProfile { get; set; }

    public bool UserEditable { get; set; }
}
