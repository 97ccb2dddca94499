using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary><c>--screen</c>: opens one screen in the window.</summary>
public static class ScreenPreview
{
    private const float SECONDS_TO_SETTLE = 1.5f;
    private const float MAX_SECONDS_TO_LOAD = 15;

    /// <param name="args">The screen's name, then the <see cref="PreviewOptions"/>.</param>
    public static void Run(string[] args)
    {
        string name = args.FirstOrDefault("");
        if (!PreviewScreen.All.TryGetValue(name, out var screen))
            throw new CommandException($"There is no screen '{name}', but {string.Join(", ", PreviewScreen.All.Keys)}");
        var options = PreviewOptions.Parse(args.Skip(1));
        bool failed = false;
        EngineHost.Run(new()
        {
            Title = $"Sarvik {screen.Name}",
            Width = options.Width,
            Height = options.Height,
            Start = () => App.Run(Show(screen, options)).Then(ending =>
            {
                failed = ending == Ending.Failed;
                if (failed || options.PngFile != null)
                    App.Quit();
            }),
        });
        if (failed)
            throw new CommandException($"The screen {screen.Name} failed");
    }

    private static IEnumerator<Wait> Show(PreviewScreen screen, PreviewOptions options)
    {
        EngineLog.Connect();
        var boot = ScreenBoot.CreateBootObject();
        yield return Wait.For(ScreenBoot.Run(boot, screen.Player, options.Language));
        if (screen.Player == null)
        {
            ScreenBoot.AddSound(boot, "UI");
            ShowBackground();
        }
        screen.Open();
        if (options.PngFile == null)
            yield break;

        yield return Wait.For(Settle());
        var capture = Screen.Capture();
        yield return Wait.For(capture);
        File.WriteAllBytes(options.PngFile, capture.Result);
    }

    /// <summary>Waits until nothing loads any more and the screen has moved in.</summary>
    private static IEnumerator<Wait> Settle()
    {
        double start = Clock.RealNow, quietSince = start;
        while (Clock.RealNow < quietSince + SECONDS_TO_SETTLE)
        {
            double asked = Clock.RealNow;
            yield return Wait.For(Screen.WaitForSprites());
            // Some screens are loading views themselves.
            if (Clock.RealNow < start + MAX_SECONDS_TO_LOAD && (IsLoading() || Clock.RealNow > asked + 0.5))
                quietSince = Clock.RealNow;
        }
    }

    private static bool IsLoading() =>
        Scenes.All<LoadingViewController>().Count > 0
        || Scenes.All<WindowController>().Any(window => !window.IsIntroComplete)
        || Scenes.All<ClipPlayer>().Any(player => player.IsPlaying("throbber.swing"));

    /// <summary>Something to see behind popups.</summary>
    private static void ShowBackground()
    {
        var background = new SceneObject("Background", rect: true);
        background.Add<Image>().Sprite = Engine.Assets.Load<Sprite>("scenes/hub");
        WindowsManager.AddToCanvas(background, UILayer.BATTLE);
        background.Rect!.StretchOverParent();
    }
}
