using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Starts the game without a server, with the demos' classes and templates.</summary>
public static class SampleBoot
{
    /// <returns>The object that carries the managers, for further ones.</returns>
    public static SceneObject Start()
    {
        var boot = ScreenBoot.CreateBootObject();
        ScreenBoot.AddOfflineServices(boot);
        SampleContent.Add();
        return boot;
    }

    /// <summary>The same with one bank of the game's sounds.</summary>
    public static void StartWithSound(string bank) => ScreenBoot.AddSound(Start(), bank);
}
