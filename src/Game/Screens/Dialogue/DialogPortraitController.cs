/*
 * Shows one side of a dialogue: swaps the portrait, sets the name and speech, and animates the
 * frame as the side starts or stops speaking. SetPortrait runs SetPortraitRoutine, which waits for
 * SetCharacter, then sets the texts, then waits for Speak or FallSilent, and last calls the
 * config's OnComplete. SetPortraitImmediate cuts that run short and repeats it with the same
 * config, sampling the clips' ends instead of playing them. _characterIn and _isActiveSpeaker
 * carry over from line to line and decide which clips are due.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One side of a dialogue: who stands there, and what he says.</summary>
public sealed class DialogPortraitController : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>The portrait's template. Empty keeps who is there; "NONE" sends him away.</summary>
        public string Prefab = "";

        /// <summary>Text ids. Empty ones leave the labels as they are.</summary>
        public string Name = "";
        public string Bubble = "";

        /// <summary>Without animations.</summary>
        public bool Immediate;

        /// <summary>This side speaks.</summary>
        public bool Active;
        public float LineSpeed = TextReveal.DefaultSpeed;
        /// <summary>
        /// Called as the last step of the routine. A run that is stopped early doesn't reach it;
        /// the immediate run that replaces it does.
        /// </summary>
        public Action? OnComplete;
    }

    private const string NONE = "NONE";

    // On the frame.
    private const string INTRO = "DialogueCharacterIntro";
    private const string OUTRO = "DialogueCharacterOutro";
    private const string ACTIVE_IN = "DialogueCharacterActiveIn";
    private const string ACTIVE_OUT = "DialogueCharacterActiveOut";

    // On the portrait.
    private const string ACTIVE = "DialogueCharacterActive";
    private const string INACTIVE = "DialogueCharacterInactive";

    [Stored] private ClipPlayer _PortraitAnim = null!;
    [Stored] private SceneObject _CharacterContainer = null!;
    [Stored] private Label _Name = null!;
    [Stored] private Label _Bubble = null!;

    private SceneObject? _characterObject;
    private ClipPlayer? _characterAnim;
    private bool _characterIn;
    private bool _isActiveSpeaker;
    /// <summary>
    /// The config of the latest SetPortrait, kept so that SetPortraitImmediate can run it again.
    /// </summary>
    private Config? _config;

    public void SetPortrait(Config? config)
    {
        if (config == null)
        {
            LogManager.Log("Config for SetPortrait is null.");
            return;
        }
        _config = config;
        Run(SetPortraitRoutine(config));
    }

    /// <summary>Jumps to the end of the running line.</summary>
    public void SetPortraitImmediate()
    {
        if (_config is not { } config)
        {
            LogManager.Log("Config for SetPortraitRoutine is null.");
            return;
        }
        // The old run has to end before the new one starts, or both would change the same labels
        // and clips and OnComplete could be called twice.
        StopAllSteps();
        _PortraitAnim.Stop();
        _characterAnim.Live()?.Stop();
        // Written into the caller's own object, so the config stays immediate if it is used again.
        config.Immediate = true;
        Run(SetPortraitRoutine(config));
    }

    public void PlayCharacterAnim(string clip)
    {
        if (_characterAnim.Live() is { } player)
            player.Play(clip);
    }

    /// <summary>
    /// Puts the frame in the first pose of the intro, so that it doesn't show its end pose before
    /// anybody has come in.
    /// </summary>
    protected override void OnCreate() => _PortraitAnim.SampleAtTime(INTRO, 0);

    private IEnumerator<Wait> SetPortraitRoutine(Config config)
    {
        if (config.Prefab != "")
            yield return Wait.For(SetCharacter(config.Prefab, config.Immediate));
        if (config.Name != "")
            _Name.TextKey = config.Name;
        if (config.Bubble != "")
            _Bubble.TextKey = config.Bubble;
        // The label must have its new text by now, because Speak reveals as many characters as the
        // label counts.
        yield return Wait.For(config.Active ? Speak(config) : FallSilent(config.Immediate));
        config.OnComplete?.Invoke();
    }

    private IEnumerator<Wait> SetCharacter(string name, bool immediate)
    {
        // The same portrait stays without a new intro. This works because the object is renamed to
        // its template's name after loading.
        if (_characterObject.Live()?.Name == name)
        {
            // It may have been stopped halfway in.
            if (immediate)
                _PortraitAnim.SampleAtEnd(INTRO);
            yield break;
        }
        // The newcomer hasn't spoken yet. Without this reset, Speak would skip ACTIVE_IN for him
        // whenever his predecessor was the active speaker.
        _isActiveSpeaker = false;
        yield return Wait.For(RemoveCharacter(immediate));
        if (name == NONE)
            yield break;
        if (UIPrefabsManager.Load(Const.DIALOGUE_PORTRAITS_DIR + name) is not { } character)
        {
            LogManager.LogError("Could not load portrait prefab: " + name, LogChannel.UI);
            yield break;
        }
        character.Name = name;
        character.SetParent(_CharacterContainer);
        (_characterObject, _characterAnim) = (character, character.Get<ClipPlayer>());
        // The portrait stays in its container even without a ClipPlayer, but gets no intro, and as
        // _characterIn stays false, no outro either.
        if (_characterAnim == null)
        {
            LogManager.LogError("Could not get animation component for portrait prefab: " + name, LogChannel.UI);
            yield break;
        }
        // Set before the intro is awaited, so that a character whose intro was cut short still
        // leaves with the outro.
        _characterIn = true;
        if (immediate)
            _PortraitAnim.SampleAtEnd(INTRO);
        else
            yield return Wait.For(_PortraitAnim.PlayWithCallback(INTRO));
    }

    private IEnumerator<Wait> RemoveCharacter(bool immediate)
    {
        if (_characterObject.Live() is not { } character)
            yield break;
        // The outro plays only for someone who came in. The object is destroyed after the wait, so
        // it stays visible while the clip runs.
        if (!immediate && _characterIn)
            yield return Wait.For(_PortraitAnim.PlayWithCallback(OUTRO));
        character.Destroy();
        _characterObject = null;
        _characterAnim = null;
        _characterIn = false;
    }

    private IEnumerator<Wait> Speak(Config config)
    {
        if (config.Immediate)
        {
            _PortraitAnim.SampleAtEnd(ACTIVE_IN);
            PlayCharacterAnim(ACTIVE);
            _isActiveSpeaker = true;
            // -1 shows the whole text, the same value with which TextReveal ends. It also uncovers
            // a text whose reveal was stopped halfway.
            _Bubble.VisibleCharacters = -1;
            yield break;
        }
        // Hidden before the clip starts; otherwise the full new text would be seen during
        // ACTIVE_IN and then vanish for the reveal.
        _Bubble.VisibleCharacters = 0;
        // A side that speaks two lines in a row skips the clips and goes straight to the reveal.
        if (!_isActiveSpeaker)
        {
            PlayCharacterAnim(ACTIVE);
            yield return Wait.For(_PortraitAnim.PlayWithCallback(ACTIVE_IN));
        }
        _isActiveSpeaker = true;
        yield return Wait.For(TextReveal.Run(_Bubble, config.LineSpeed));
    }

    private IEnumerator<Wait> FallSilent(bool immediate)
    {
        if (immediate)
        {
            // Sampled whatever _isActiveSpeaker says, since a stopped clip may have left the frame
            // between two poses.
            _PortraitAnim.SampleAtEnd(ACTIVE_OUT);
            PlayCharacterAnim(INACTIVE);
        }
        else if (_isActiveSpeaker)
        {
            PlayCharacterAnim(INACTIVE);
            yield return Wait.For(_PortraitAnim.PlayWithCallback(ACTIVE_OUT));
        }
        _isActiveSpeaker = false;
    }
}
