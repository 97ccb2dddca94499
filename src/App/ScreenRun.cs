/*
 * Looks up a screen by name and starts the game with an action that boots the sample data, shows a
 * backdrop and opens the screen. An unknown or missing name only prints the valid ones.
 */
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.App;

/// <summary>Opens one screen on sample data, with nothing of the game round it.</summary>
public static class ScreenRun
{
    public static void Start(string? name)
    {
        // Null is tested first, since a dictionary lookup throws on a null key.
        if (name != null && SampleScreens.All.TryGetValue(name, out var open))
            GameRun.Start($"Sarvik {name}", () => Open(open));
        else
            Console.WriteLine($"There is no screen '{name}', but {string.Join(", ", SampleScreens.All.Keys)}");
    }

    private static void Open(Action open)
    {
        SampleBoot.StartWithSound("UI");
        ShowBackground();
        open();
    }

    /// <summary>Something to see behind popups.</summary>
    private static void ShowBackground()
    {
        var background = new SceneObject("Background", rect: true);
        background.Add<Image>().Sprite = Assets.Load<Sprite>("scenes/hub");
        WindowsManager.AddToCanvas(background, UILayer.BATTLE);
        // Stretching needs the parent that AddToCanvas has just given.
        background.Rect!.StretchOverParent();
    }
}
