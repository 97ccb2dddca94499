using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Translates the first screen with the installed texts. The boot's own localisation manager replaces this one.</summary>
public sealed class BootOfflineLoc : Component
{
    protected override void OnCreate() => Object.Add<LocalizationManager>().Initialize();
}
