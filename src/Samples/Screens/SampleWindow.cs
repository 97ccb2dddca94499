using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Opens others, to see how windows come, cover each other and go.</summary>
public sealed class SampleWindow : SarvikWindowController
{
    [SampleScreen] public static void Windows() => WindowsManager.Open("Samples/SampleScreen", UILayer.SCREEN);

    [Handler] private void OpenPopup() => WindowsManager.Open("Samples/SamplePopup", UILayer.POPUP);

    [Handler] private void OpenScreen() => Windows();
}
