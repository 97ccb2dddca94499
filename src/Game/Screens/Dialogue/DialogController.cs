/*
 * Drives a story dialogue from Init to a single completion callback. Init stores the lines and
 * starts PlayLines as a step routine. Taps and the confirm keys meet in OnClickScreen, which
 * either finishes both portraits and the caption or sets _continueDialogue; the three done flags
 * decide which. An empty list, the skip button and the destruction of the object all end in
 * Complete, which stops the steps and hands out the callback.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The screen of a story dialogue. A tap first completes the texts, the next one continues.</summary>
public sealed partial class DialogController : UIComponentBase
{
    private const string NONE = "NONE";
    private const string LEFT = "LEFT";

    /// <summary>Whoever still fights with the battle's keys has to see first that somebody speaks.</summary>
    private const float SECONDS_BEFORE_KEYS = 1;

    [Stored] private SceneObject _BgContainer = null!;
    [Stored] private SceneObject _Dimmer = null!;
    [Stored] private SceneObject _CaptionContainer = null!;
    [Stored] private SceneObject _SpeechBox = null!;
    [Stored] private DialogPortraitController _LeftController = null!;
    [Stored] private DialogPortraitController _RightController = null!;
    [Stored] private SceneObject _SkipObject = null!;
    [Stored] private SceneObject _ArrowObject = null!;

    private List<DialogueData> _dialogues = [];
    private Action? _onComplete;
    private bool waitsForPlayer;
    private int _currentIndex;
    private SceneObject? _background;
    private DialogCaptionController? _caption;

    private bool _continueDialogue;
    private bool _leftDone;
    private bool _rightDone;
    private bool _captionDone;

    // Seconds since the screen opened. The input delay counts from there too.
    private float _playTime;
    private float _inputDelay;
    private bool _allowInput = true;

    private bool IsLineShown => _leftDone && _rightDone && _captionDone;

    [SampleScreen(Player = "AfterTutorial")]
    public static void Dialogue() => DialogManager.PlayDialogue("ch1_3_open", null, loadEmptyScene: false);

    /// <param name="onComplete">Called exactly once, also if the screen is closed from outside.</param>
    /// <param name="waitsForPlayer">No line continues by itself.</param>
    public void Init(List<DialogueData> dialogues, Action? onComplete, bool waitsForPlayer = false)
    {
        (_dialogues, _onComplete, this.waitsForPlayer) = (dialogues, onComplete, waitsForPlayer);
        if (dialogues.Count == 0)
        {
            LogManager.Log("Dialogues are null or empty.");
            Complete();
            return;
        }
        Run(PlayLines());
    }

    [Handler]
    public void OnClickScreen()
    {
        if (IsLineShown)
        {
            // While input is still held back the tap is dropped, not remembered: or-ing with false
            // leaves the flag as it was.
            _continueDialogue |= _allowInput;
            return;
        }
        if (!_leftDone)
            _LeftController.SetPortraitImmediate();
        if (!_rightDone)
            _RightController.SetPortraitImmediate();
        if (_captionDone)
            return;
        // With no living caption to finish, the flag is set here. Left false, it would keep
        // IsLineShown false, and no tap could continue.
        if (_caption.Live() is { } caption)
            caption.SetCaptionImmediate();
        else
            _captionDone = true;
    }

    [Handler]
    public void OnClickSkip() => Complete();

    protected override void OnFrame()
    {
        _playTime += Clock.RealDelta;
        // Latches: with _inputDelay at 2.5, a frame at 2.4 seconds changes nothing and one at 2.5
        // allows input, which later frames don't take back.
        _allowInput |= _inputDelay <= _playTime;
        if (_playTime >= SECONDS_BEFORE_KEYS && (Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter) || Input.IsPressed(Key.PadEnter)))
            OnClickScreen();
    }

    protected override void OnDestroy()
    {
        if (!App.Quitting)
            Complete();
    }

    private void Complete()
    {
        StopAllSteps();
        var onComplete = _onComplete;
        // Cleared before the call, because the callback may delete this screen and so lead back
        // here through OnDestroy. The second pass then finds null.
        _onComplete = null;
        onComplete?.Invoke();
    }
}
