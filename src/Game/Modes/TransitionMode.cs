using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>An empty mode for content that needs the whole screen: videos, stories and the tutorial.</summary>
public sealed class TransitionMode : GameMode
{
    /// <summary>Each callback runs once, even if the configuration is reused.</summary>
    public sealed class Config
    {
        /// <summary>Called while the screen is still black.</summary>
        public Action? OnBeforeFadeIn { get; set; }

        /// <summary>Called after the fade-in.</summary>
        public Action? OnReady { get; set; }

        /// <summary>Called instead of the others if the switch is cancelled.</summary>
        public Action? OnCancelled { get; set; }

        internal void Cancel()
        {
            if (OnBeforeFadeIn == null)
                return;
            OnBeforeFadeIn = null;
            OnCancelled?.Invoke();
        }
    }

    private const string SCENE = "sc_cor_transition_Bundle/sc_cor_transition";

    private Config? _config;

    public override IEnumerator<Wait> OnLoad()
    {
        _config = Data as Config;
        return LoadScene(SCENE);
    }

    public override IEnumerator<Wait> OnUnload()
    {
        yield return Wait.Frame;
    }

    public override void OnReady()
    {
    }

    public override IEnumerator<Wait> FadeIn()
    {
        if (_config?.OnBeforeFadeIn is { } onBeforeFadeIn)
        {
            _config.OnBeforeFadeIn = null;
            onBeforeFadeIn();
        }
        yield return Wait.Frame;
        yield return Wait.For(WindowsManager.FadeInAsync());
        if (_config?.OnReady is { } onReady)
        {
            _config.OnReady = null;
            onReady();
        }
    }

    public override IEnumerator<Wait> FadeOut() => WindowsManager.FadeOutAsync();
}
