/*
 * Plays one story and brings it to a single end, whatever ends it. Init loads the animation, hooks
 * up its callback, hides part of the scene and swaps the music; OnLateFrame then hands over the
 * texts as their times come. The clip's closing event, a skip, a failed start and the destruction
 * of the window all lead to OnAnimationComplete, where isComplete lets only the first call
 * through. OnCreate must run before the first tap or frame, since it builds skipButton.
 */
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.Video;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays an animated story over the whole screen, with music and timed texts. A tap shows the way out of it.</summary>
public sealed class FtuePlayAnimationController : SarvikWindowController
{
    public sealed class Config
    {
        public string SequenceToPlay = "";

        /// <summary>Called exactly once, also if the story is skipped or missing.</summary>
        public Action? OnAnimationComplete;

        /// <summary>The animation is installed with the program.</summary>
        public bool IsEmbedded;
    }

    public const string PATH = "UI/12.1_FtuePlayAnimation";
    public const string PROLOGUE = "prologue";

    private const string EMBEDDED_ANIMATION = "UI/{0}_animation";
    private const string SUBTITLE = "sub";

    private static readonly string[] hiddenSceneObjects = ["LevelContainer", "FX"];

    [Stored] private Transform _AnimationParent = null!;
    /// <summary>
    /// May be stored with the window, as the fallback for an embedded story that isn't installed.
    /// Init replaces it with the component that really plays.
    /// </summary>
    [Stored] private FtueVideoComponent? _VideoComponent = null;
    [Stored] private OpacityGroup _SkipButton = null!;
    [Stored] private float _HideAfterSeconds = 3;
    [Stored] private SoundClip? intro_music = null;
    [Stored] private SoundClip? outro_music = null;

    private SkipButtonTimer skipButton = null!;
    private Config? _Config;
    /// <summary>
    /// Texts still to come. Only the front one is checked, so they must be in order of time: an
    /// early text behind a later one would wait for it.
    /// </summary>
    private List<FtueVideoSequence> sequences = [];

    // Seconds since the window was created.
    private float time;
    /// <summary>
    /// Resumed at the end. It is empty when no music was playing or there is no audio manager, and
    /// then nothing is resumed.
    /// </summary>
    private string _OldMusic = "";
    private bool isComplete;

    [SampleScreen(Player = "AfterTutorial", IsBrief = true)]
    public static void Prologue() =>
        WindowsManager.Open<FtuePlayAnimationController>(PATH, UILayer.POPUP, resourceLoad: true)?.Init(new() { SequenceToPlay = PROLOGUE, IsEmbedded = true });

    public void Init(Config config)
    {
        // Both are kept before anything can fail, because the error branches below finish through
        // OnAnimationComplete, which needs them.
        _Config = config;
        _OldMusic = AudioManager.Instance?.PlayingMusicId ?? "";
        sequences = Gamedata.FtueVideoSequence.GetSequenceListForSequence(config.SequenceToPlay);
        if (LoadAnimation(config) is not { } animation)
        {
            LogManager.LogError("There is no story animation: " + config.SequenceToPlay, LogChannel.UI);
            OnAnimationComplete();
            return;
        }
        _VideoComponent = animation;
        // Set before PlayAnimation, so that the clip can't end without a listener.
        animation.OnAnimationComplete = OnAnimationComplete;
        animation.Object.SetParent(_AnimationParent.Object);
        (animation.Transform.LocalPosition, animation.Transform.LocalScale) = (default, System.Numerics.Vector3.One);
        if (!animation.PlayAnimation())
        {
            LogManager.LogError("The story animation has no clip: " + config.SequenceToPlay, LogChannel.UI);
            OnAnimationComplete();
            return;
        }
        // Only once the clip plays: a story that fails to start leaves the scene visible.
        HideScene();
        StartMusic(config.SequenceToPlay == PROLOGUE ? intro_music : outro_music);
    }

    [Handler]
    public void OnClickScreen() => skipButton.Show();

    [Handler]
    public void SkipAnimation()
    {
        // Once the story is over, a further tap must not report another skip.
        if (isComplete)
            return;
        _VideoComponent.Live()?.StopAnimation();
        // With a live clip player, StopAnimation has already come here through the callback and
        // this call returns at once. It is needed when the component or its player is missing.
        OnAnimationComplete();
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new VideoSkip_AnalyticEvent(_Config?.SequenceToPlay ?? ""));
    }

    /// <summary>For the events of animations.</summary>
    [Handler]
    public void PlayMusic(string id) => AudioManager.Instance?.PlayMusic(id, 0);

    public void OnAnimationComplete()
    {
        if (isComplete)
            return;
        // Set before the steps below, because the closing of the window can lead back here through
        // OnDestroy.
        isComplete = true;
        // First, since the caller may start music of his own.
        if (AudioManager.Instance is { } audio)
        {
            audio.StopMusic();
            if (_OldMusic != "")
                audio.PlayMusic(_OldMusic, 0);
        }
        Get<SoundSource>()?.Stop();
        _Config?.OnAnimationComplete?.Invoke();
        Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        skipButton = new(_SkipButton, _HideAfterSeconds);
    }

    protected override void OnFrame() => skipButton.Update();

    // At most one text starts in each frame.
    protected override void OnLateFrame()
    {
        // The time advances only after this check, so even a text for second 0 waits for the
        // second frame. Two texts for second 2 start in successive frames.
        if (sequences is [var next, ..] && time > next.Time)
        {
            sequences.RemoveAt(0);
            if (next.TextType == SUBTITLE)
                _VideoComponent.Live()?.ShowSubtitle(next.LocalizationKey, next.Duration);
            else
                _VideoComponent.Live()?.ShowIntroText(next.LocalizationKey, next.Duration);
        }
        time += Clock.Delta;
    }

    /// <summary>Whoever waits for the story goes on, however the window was closed.</summary>
    protected override void OnDestroy()
    {
        // While the program quits, the caller isn't told and no music is resumed.
        if (!App.Quitting)
            OnAnimationComplete();
        base.OnDestroy();
    }

    /// <summary>
    /// For an embedded "prologue" the path is "UI/prologue_animation". A null result makes Init log
    /// an error and finish at once.
    /// </summary>
    private FtueVideoComponent? LoadAnimation(Config config)
    {
        if (!config.IsEmbedded)
            return UIPrefabsManager.Load<FtueVideoComponent>(Format(Const.ANIMATION_PREFAB_PATH));
        string path = Format(EMBEDDED_ANIMATION);
        return Engine.Assets.Installed.Contains(path)
            ? UIPrefabsManager.Load<FtueVideoComponent>(path, resourceLoad: true)
            : _VideoComponent;

        string Format(string pattern) => string.Format(System.Globalization.CultureInfo.InvariantCulture, pattern, config.SequenceToPlay);
    }

    /// <summary>It stays hidden: whoever started the story decides what follows.</summary>
    private static void HideScene()
    {
        foreach (string name in hiddenSceneObjects)
            Scenes.Find(name)?.Active = false;
        // Without a combat manager the list is empty. An actor without an agent has no team and
        // stays visible.
        foreach (var actor in CombatGameManager.Instance?.ActorManager?.GetAllActors() ?? [])
            if (actor.Agent?.Registers.Team == SimAgentController.PLAYER_TEAM)
                actor.Object.Active = false;
    }

    /// <summary>The music of the place would sound along with that of the story.</summary>
    private void StartMusic(SoundClip? music)
    {
        // Nothing has been stopped yet, so without a clip or a source the old music simply plays
        // on.
        if (music == null || Get<SoundSource>() is not { } source)
            return;
        if (AudioManager.Instance is { } audio)
        {
            audio.StopMusic();
            source.Group = audio.GetMixerGroup(AudioManager.AudioType.MUSIC);
        }
        source.Clip = music;
        source.Play();
    }
}
