using Engine;

namespace Brask;

/// <summary>Tells in the window why the game can't begin: whoever has started it by a double click sees no terminal.</summary>
public sealed class StartProblem : Component
{
    private const string Scene = "sc_cor_no_server";

    private static (string TextId, string Details) problem;
    private static bool triesAgain;

    [Stored] private Label Message = null!;
    [Stored] private Label Details = null!;

    /// <summary>Ends when the player wants to try again.</summary>
    /// <param name="details">What the message is about, such as a folder. It is not translated.</param>
    public static IEnumerator<Wait> Show(string textId, string details)
    {
        (problem, triesAgain) = ((textId, details), false);
        Scenes.Load(Scene);
        yield return Wait.Until(() => triesAgain);
    }

    protected override void OnCreate()
    {
        GetOrAdd<BootOfflineLoc>();
        Message.TextKey = problem.TextId;
        Details.Text = problem.Details;
    }

    protected override void OnFrame()
    {
        if (Input.Back)
            Quit();
    }

    /// <summary>While this game didn't begin, another one may have saved its settings.</summary>
    protected override void OnQuit() => Prefs.Reload();

    [Handler] private void TryAgain() => triesAgain = true;

    [Handler] private void Quit() => App.Quit();
}
