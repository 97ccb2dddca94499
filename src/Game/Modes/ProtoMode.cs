/*
 * Runs the menu as a game mode. LoadDebugMenu hands the mode manager a fresh Config, which the
 * mode reads back through Data. OnLoad waits for the scene before it stops music and ambience, and
 * OnUnload closes the hub window if there is one. Both fades consult the same Config and wait
 * either for the window manager's fade or for a single frame.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>The developers' main menu.</summary>
public sealed class ProtoMode : GameMode
{
    public sealed class Config
    {
        public string WindowToLoad { get; set; } = "";

        /// <summary>
        /// Also taken as true when the mode's Data is null or no Config.
        /// </summary>
        public bool UseFader { get; set; } = true;
    }

    private const string SCENE = "sc_cor_mainmenu_Bundle/sc_cor_mainmenu";

    // A window that closes with the mode.
    [Stored] private SceneObject? hub = null;

    // Whether to fade out before the mode loads.
    private bool UseFader => (Data as Config)?.UseFader ?? true;

    public static void LoadDebugMenu() =>
        GameModeManager.Instance?.SetMode(GameModeManager.GameModeType.ProtoMode, new Config());

    public override IEnumerator<Wait> OnLoad()
    {
        yield return Wait.For(LoadScene(SCENE));
        ServiceLocator.Get<IAudioManager>()?.StopMusic();
        ServiceLocator.Get<IAudioManager>()?.StopAmbience();
    }

    public override IEnumerator<Wait> OnUnload()
    {
        hub.Live()?.Get<WindowController>()?.Close();
        yield return Wait.Frame;
    }

    public override void OnReady()
    {
    }

    public override IEnumerator<Wait> FadeIn()
    {
        yield return UseFader ? Wait.For(WindowsManager.FadeInAsync()) : Wait.Frame;
    }

    public override IEnumerator<Wait> FadeOut()
    {
        yield return UseFader ? Wait.For(WindowsManager.FadeOutAsync()) : Wait.Frame;
    }
}
