using System.Globalization;
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Tells in the window why the game can't begin, or not as it was left: whoever has started it by a double click sees no terminal.</summary>
public sealed class StartProblem : Component
{
    private const string Scene = "sc_cor_no_server", RestoredScene = "sc_cor_restored_save";

    private static (string TextId, DateTime? Time, string Details) problem;
    private static bool goesOn;

    [Stored] private Label Message = null!;
    [Stored] private Label Details = null!;

    /// <summary>Ends when the player wants to try again.</summary>
    /// <param name="details">What the message is about, such as a folder. It is not translated.</param>
    public static IEnumerator<Wait> Show(string textId, string details) => Show(Scene, (textId, null, details));

    /// <summary>The saved game was damaged or missing. Ends when the player wants to go on with what its copy had.</summary>
    /// <param name="time">Of the copy, in UTC.</param>
    /// <param name="folder">Where the saved game is, and what was left of the damaged one.</param>
    public static IEnumerator<Wait> ShowRestored(DateTime time, string folder) => Show(RestoredScene, ("ID_SAVE_RESTORED", time, folder));

    protected override void OnCreate()
    {
        GetOrAdd<BootOfflineLoc>();
        var texts = LocalizationManager.Instance!;
        // The game's own culture comes with the boot.
        var culture = CultureInfo.GetCultureInfo(texts.Localize("ID_TIME_CULTURE_INFO"));
        Message.Text = texts.Localize(problem.TextId, problem.Time?.ToLocalTime().ToString("f", culture));
        Details.Text = problem.Details;
    }

    protected override void OnFrame()
    {
        if (Input.Back)
            Quit();
    }

    /// <summary>While this game didn't begin, another one may have saved its settings.</summary>
    protected override void OnQuit() => Prefs.Reload();

    [Handler] private void GoOn() => goesOn = true;

    [Handler] private void Quit() => App.Quit();

    private static IEnumerator<Wait> Show(string scene, (string, DateTime?, string) what)
    {
        (problem, goesOn) = (what, false);
        Scenes.Load(scene);
        yield return Wait.Until(() => goesOn);
    }
}
