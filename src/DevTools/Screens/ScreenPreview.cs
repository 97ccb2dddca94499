/*
 * Opens the named screens one after another, each in an engine run of its own. Show boots the
 * game, signs a player in if the screen names one, and opens the screen; for an image it then lets
 * Settle wait for stillness, captures and writes the file. Open turns the way Show ended into
 * success or failure, and Run reports the failed screens together at the end, so one failure
 * doesn't stop the others.
 */
using Brask.Client;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary><c>--screen</c>: opens one screen in the window.</summary>
public static class ScreenPreview
{
    /// <summary>
    /// Real seconds that must pass without any unrest before the picture is taken.
    /// </summary>
    private const float SECONDS_TO_SETTLE = 1.5f;
    /// <summary>
    /// After this time unrest no longer delays the picture, so a screen that never comes to rest
    /// still gets one.
    /// </summary>
    private const float MAX_SECONDS_TO_LOAD = 25;

    /// <param name="args">The screen's name, or several with commas, then the <see cref="PreviewOptions"/>.</param>
    public static void Run(string[] args)
    {
        // Without arguments this gives one empty name, which Find answers with the list of
        // screens.
        string[] names = args.FirstOrDefault("").Split(',');
        var options = PreviewOptions.Parse(args.Skip(1));
        // ToList makes each screen open exactly once; the bare query would open them again for
        // every later use of the result.
        var failed = names.Where(name => !Open(Find(name), options)).ToList();
        if (failed.Count > 0)
            throw new CommandException($"The screen {string.Join(", ", failed)} failed");
    }

    private static PreviewScreen Find(string name) => PreviewScreen.All.TryGetValue(name, out var screen)
        ? screen
        : throw new CommandException($"There is no screen '{name}', but {string.Join(", ", PreviewScreen.All.Keys)}");

    /// <summary>Shows the screen in a window of its own, until that is closed or the image is written.</summary>
    private static bool Open(PreviewScreen screen, PreviewOptions options)
    {
        // Set by the callback while EngineHost.Run is busy, and read after it returns.
        bool failed = false;
        EngineHost.Run(new()
        {
            Title = $"Sarvik {screen.Name}",
            IsTemporary = true,
            Width = options.Width,
            Height = options.Height,
            KeepsSize = options.PngFile != null,
            Start = () => App.Run(Show(screen, options)).Then(ending =>
            {
                failed = ending == Ending.Failed;
                // Without an image a screen that opened well stays until its window is closed.
                if (failed || options.PngFile != null)
                    App.Quit();
            }),
        });
        return !failed;
    }

    private static IEnumerator<Wait> Show(PreviewScreen screen, PreviewOptions options)
    {
        EngineLog.Connect();
        var boot = ScreenBoot.CreateBootObject();
        yield return Wait.For(ScreenBoot.Run(boot, screen.Player, options.Language));
        // Only a screen without a player needs these, as a signed-in player has the hub behind the
        // screen. AddSound relies on the AssetManager that ScreenBoot.Run has just added.
        if (screen.Player == null)
        {
            ScreenBoot.AddSound(boot, "UI");
            ShowBackground();
        }
        screen.Open();
        if (options.PngFile == null)
            yield break;

        yield return Wait.For(Settle(screen.Sample.IsBrief));
        var capture = Screen.Capture();
        // The result is there only once the capture has finished.
        yield return Wait.For(capture);
        File.WriteAllBytes(options.PngFile.Replace("*", screen.Name), capture.Result);
    }

    /// <summary>Waits until nothing loads, moves or appears any more.</summary>
    private static IEnumerator<Wait> Settle(bool isBrief)
    {
        // Each sign of unrest moves quietSince forward. If the last one comes at second 4, the
        // loop ends at about 5.5.
        double start = Clock.RealNow, quietSince = start;
        int shown = 0;
        while (Clock.RealNow < quietSince + SECONDS_TO_SETTLE)
        {
            // A pass that takes over half a second counts as unrest too, since sprites were still
            // loading or the game stalled.
            double asked = Clock.RealNow;
            yield return Wait.For(Screen.WaitForSprites());
            int before = shown;
            shown = HashShown();
            // Some screens are loading views themselves.
            if (Clock.RealNow < start + MAX_SECONDS_TO_LOAD && (IsLoading() || (!isBrief && (IsMoving() || shown != before)) || Clock.RealNow > asked + 0.5))
                quietSince = Clock.RealNow;
        }
    }

    /// <summary>
    /// Without a connection the comparison with null is false, so offline screens don't wait for
    /// requests.
    /// </summary>
    private static bool IsLoading() =>
        Scenes.All<LoadingViewController>().Count > 0
        || ClientManager.Instance?.Client?.GetPendingRequests().Length > 0
        || Scenes.All<WindowController>().Any(window => !window.IsIntroComplete)
        || Scenes.All<ClipPlayer>().Any(player => player.IsPlaying("throbber.swing"));

    /// <summary>
    /// Only clips that play once count, because a looping one would keep the screen from ever
    /// settling.
    /// </summary>
    private static bool IsMoving() => Scenes.All<ClipPlayer>().Any(player => player.Current is { Wrap: ClipWrap.Once });

    /// <summary>A number that changes when something appears or vanishes, a text changes or a button can be pressed.</summary>
    private static int HashShown()
    {
        var hash = new HashCode();
        hash.Add(Scenes.All<Graphic>().Count);
        hash.Add(Scenes.All<Control>().Count(control => control.CanInteract));
        // VisibleCharacters catches a text that is revealed letter by letter while Text stays the
        // same.
        foreach (var label in Scenes.All<Label>())
            hash.Add((label.Text, label.VisibleCharacters));
        return hash.ToHashCode();
    }

    /// <summary>Something to see behind popups.</summary>
    private static void ShowBackground()
    {
        var background = new SceneObject("Background", rect: true);
        background.Add<Image>().Sprite = Engine.Assets.Load<Sprite>("scenes/hub");
        WindowsManager.AddToCanvas(background, UILayer.BATTLE);
        // Comes after AddToCanvas, which gives the background the parent it is stretched over.
        background.Rect!.StretchOverParent();
    }
}
