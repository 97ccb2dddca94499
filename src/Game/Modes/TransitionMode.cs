using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>An empty place, for whoever wants the screen for himself: videos, stories, the tutorial.</summary>
public sealed class TransitionMode : GameMode
{
    /// <summary>Each callback comes once, also when the configuration serves again.</summary>
    public sealed class Config
    {
        /// <summary>The picture is still dark.</summary>
        public Action? OnBeforeFadeIn { get; set; }

        /// <summary>The picture is clear.</summary>
        public Action? OnReady { get; set; }

        /// <summary>The place did not come, so neither does any of the others.</summary>
        public Action? OnCancelled { get; set; }

        internal void CallOff()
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
