/*
 * Steps through _dialogues from _currentIndex and calls Complete after the last line, or at once
 * if none is left. For each line PlayLines sets the controls and background, waits for an old
 * caption to leave, starts the new caption and the portraits side by side, and waits for
 * IsLineShown. Their callbacks raise _captionDone, _leftDone and _rightDone. WaitToContinue then
 * holds the line for a tap or for its time.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

// One line after the other: its buttons, music, background, caption and speakers.
public sealed partial class DialogController
{
    private IEnumerator<Wait> PlayLines()
    {
        for (; _currentIndex < _dialogues.Count; _currentIndex++)
        {
            var line = _dialogues[_currentIndex];
            ShowControls(line);
            if (line.AudioEvent != "")
                AudioManager.Instance?.PlayMusic(line.AudioEvent, 0);
            ShowBackground(line.BackgroundTemplate);
            yield return Wait.For(ShowCaption(line));
            // A tap while the last caption left was not meant for this line.
            _continueDialogue = false;
            SetPortraits(line);
            while (!IsLineShown)
                yield return Wait.Frame;
            yield return Wait.For(WaitToContinue(waitsForPlayer ? -1 : line.WaitSeconds()));
        }
        Complete();
    }

    /// <summary>
    /// InputDelay is in milliseconds: 1500 blocks input and gives a delay of 1.5 seconds, while 0
    /// or less allows input at once.
    /// </summary>
    private void ShowControls(DialogueData line)
    {
        _SkipObject.Active = !line.HideSkip;
        _ArrowObject.Active = !line.HideArrow;
        (_allowInput, _inputDelay) = (line.InputDelay <= 0, Math.Max(0, line.InputDelay) / 1000f);
    }

    /// <param name="name">Empty keeps the current one.</param>
    private void ShowBackground(string name)
    {
        if (name == "")
            return;
        _background?.Destroy();
        // NONE leaves no background, and the dimmer goes with it.
        _background = name == NONE ? null : UIPrefabsManager.Load(Const.DIALOGUE_BACKGROUNDS_DIR + name);
        _background?.SetParent(_BgContainer);
        _Dimmer.Active = name != NONE;
    }

    /// <summary>Two lines with the same caption keep it on the screen, and only its text changes.</summary>
    private IEnumerator<Wait> ShowCaption(DialogueData line)
    {
        // Without a caption there is nothing to wait for, so the flag starts as true.
        _captionDone = line.CaptionTemplate == "";
        // Decides both whether the old caption leaves and whether the new text comes without an
        // intro.
        bool isKept = _caption?.GetPrefab() == line.CaptionTemplate;
        if (_caption is { } shown && !isKept)
        {
            yield return Wait.For(shown.AnimateOut());
            shown.Object.Destroy();
            _caption = null;
        }
        if (_captionDone)
            yield break;

        if (_caption == null)
        {
            _caption = UIPrefabsManager.Load<DialogCaptionController>(Const.DIALOGUE_CAPTIONS_DIR + line.CaptionTemplate);
            _caption?.Object.SetParent(_CaptionContainer);
        }
        if (_caption == null)
        {
            // No caption means no OnComplete, so the flag would stay false if it were not set
            // here.
            _captionDone = true;
            yield break;
        }
        _caption.Init(new()
        {
            Prefab = line.CaptionTemplate,
            Text = line.CaptionArgs,
            PlayIntro = !isKept,
            LineSpeed = GetSpeed(line),
            OnComplete = () => _captionDone = true,
        });
    }

    private void SetPortraits(DialogueData line)
    {
        bool speaks = line.ActiveSpeaker != "";
        // A speaker that is neither empty nor LEFT counts as the right one.
        bool isLeft = line.ActiveSpeaker == LEFT;
        if (speaks)
        {
            var speaker = (isLeft ? _LeftController : _RightController).Object;
            // Makes the speaker the last of its siblings: index 3 among four.
            speaker.SiblingIndex = speaker.Parent!.Children.Count - 1;
        }
        // Both speakers share it, so that it stays while one takes over from the other.
        _SpeechBox.Active = speaks;
        (_leftDone, _rightDone) = (false, false);
        // The flags are cleared before this, since a callback that came at once would otherwise be
        // undone.
        _LeftController.SetPortrait(CreateConfig(line, line.LeftTemplate, speaks && isLeft, () => _leftDone = true));
        _RightController.SetPortrait(CreateConfig(line, line.RightTemplate, speaks && !isLeft, () => _rightDone = true));
    }

    /// <summary>
    /// The silent side keeps its portrait and gets the callback too, but no name or bubble.
    /// </summary>
    private static DialogPortraitController.Config CreateConfig(DialogueData line, string portrait, bool speaks, Action onComplete) => new()
    {
        Prefab = portrait,
        Active = speaks,
        Name = speaks ? line.SpeakerName : "",
        Bubble = speaks ? line.SpeakerBubble : "",
        LineSpeed = speaks ? GetSpeed(line) : TextReveal.DefaultSpeed,
        OnComplete = onComplete,
    };

    /// <summary>
    /// A speed of -1 or less gives the default; 0 is passed on as it is.
    /// </summary>
    private static float GetSpeed(DialogueData line) => line.LineSpeed() is > -1 and var speed ? speed : TextReveal.DefaultSpeed;

    /// <param name="seconds">At -1 it waits for a tap.</param>
    private IEnumerator<Wait> WaitToContinue(float seconds)
    {
        // A tap also ends a timed wait early. At 0 seconds it ends without waiting a frame.
        for (float waited = 0; !_continueDialogue && (seconds <= -1 || waited < seconds); waited += Clock.RealDelta)
            yield return Wait.Frame;
    }
}
