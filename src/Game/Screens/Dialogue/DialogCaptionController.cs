/*
 * Plays a caption in steps: the intro, the gradual reveal of the text, then OnComplete. Init
 * starts them, and SetCaptionImmediate replaces a running sequence with one that has no animation.
 * AnimateOut only plays the closing clip; DialogController destroys the object afterwards.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A caption over a dialogue, such as the name of the place. Its template may bring words of its own.</summary>
public sealed class DialogCaptionController : UIComponentBase
{
    public sealed class Config
    {
        public string Prefab = "";

        /// <summary>Shown as it is.</summary>
        public string Text = "";
        public float LineSpeed = TextReveal.DefaultSpeed;
        public bool PlayIntro = true;

        /// <summary>Without animations.</summary>
        public bool Immediate;
        public Action? OnComplete;
    }

    private const string IN = "DialogueCaptionIn";
    private const string OUT = "DialogueCaptionOut";

    [Stored] private ClipPlayer _Anim = null!;
    [Stored] private Label _Text = null!;

    private Config? _config;

    public string GetPrefab() => _config?.Prefab ?? "";

    public void Init(Config? config)
    {
        // Null is logged and leaves the earlier caption in place.
        if (config == null)
        {
            LogManager.Log("DialogCaptionController.Init: config is null");
            return;
        }
        _config = config;
        Run(Show(config));
    }

    /// <summary>Jumps to the end of the running line.</summary>
    public void SetCaptionImmediate()
    {
        // The old steps have to end first, or they would go on writing to the same label and call
        // OnComplete as well.
        StopAllSteps();
        _Anim.Stop();
        if (_config is not { } config)
            return;
        config.Immediate = true;
        Run(Show(config));
    }

    public IEnumerator<Wait> AnimateOut() => _Anim.PlayWithCallback(OUT);

    /// <summary>
    /// Holds the first pose of the intro until Show runs.
    /// </summary>
    protected override void OnCreate() => _Anim.SampleAtTime(IN, 0);

    private IEnumerator<Wait> Show(Config config)
    {
        // Keeps a former text from showing during the intro.
        _Text.Text = "";
        if (config.PlayIntro && !config.Immediate)
            yield return Wait.For(_Anim.PlayWithCallback(IN));
        else
            _Anim.SampleAtEnd(IN);
        _Text.Text = config.Text;
        if (!config.Immediate)
            yield return Wait.For(TextReveal.Run(_Text, config.LineSpeed));
        else
            _Text.VisibleCharacters = -1;
        // Both ways lead here, so a caption cut short reports its end too.
        config.OnComplete?.Invoke();
    }
}
