using System.Numerics;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The game's standard button. Leaving it or dragging cancels the press, which prevents accidental clicks in scrolling
/// lists.
/// </summary>
public partial class ButtonBaseController : Button
{
    private const string DRAG_THRESHOLD = "button_drag_threshold";

    /// <summary>The click sound; empty for none.</summary>
    public string AudioBank_Event = UISounds.CLICK;

    [Stored] private MaterialPresetAnimation[] _presetAnimators = [];
    [Stored] private Signal OnDownEvents = new();
    [Stored] private Signal OnUpEvents = new();

    private ButtonState _state;
    private ButtonState _prevState;

    private bool _pointerIn;
    private Vector2 _downPos;

    // How far a press may move, as a fraction of the screen.
    private float _dragThreshold = 0.03f;

    public Signal onClick => Click;

    public Signal onDown => OnDownEvents;

    /// <summary>The press has ended, with a click or without one.</summary>
    public Signal onUp => OnUpEvents;

    public Label? ButtonText => Text.Live();

    public ButtonState state => _state;

    public void SetText(string text)
    {
        if (ButtonText is { } label)
            label.Text = text;
        else
            LogManager.LogError("Text component missing when setting text: " + text, LogChannel.UI);
    }

    public void SetColor(Color color)
    {
        if (ButtonText is { } label)
            label.Color = color;
        else
            LogManager.LogError("Text component missing when setting color: " + color, LogChannel.UI);
    }

    /// <param name="setMaterial">The text takes the outline and shadow that belong to the state.</param>
    public void SetState(ButtonState state, bool setMaterial = true)
    {
        if (state == _state)
            return;
        _state = state;
        if (setMaterial)
            SetTextMaterial(MaterialPresetAnimation.StateToStyle(state));
        switch (state)
        {
            case ButtonState.SELECTED:
                Show(interactable: true, selected: true, AnimIndex.GLOW);
                break;
            case ButtonState.DISABLED:
                Show(interactable: false, selected: false, AnimIndex.DISABLED);
                break;
            case ButtonState.ACTIVE:
                Show(interactable: true, selected: false, AnimIndex.IDLE);
                break;
            default:
                LogManager.LogError("Unhandled button state: " + state, LogChannel.UI);
                break;
        }
    }

    public void SetTextMaterial(int style)
    {
        foreach (var preset in _presetAnimators)
            preset.SetTextMaterial(style);
    }

    public void PlayAudio()
    {
        if (AudioBank_Event.Length > 0)
            UISounds.Play(AudioBank_Event, usePool: true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.Constants is { } constants)
            _dragThreshold = constants.GetFloatConstant(DRAG_THRESHOLD, _dragThreshold);
        FindClips();
        _prevState = !Interactable ? ButtonState.DISABLED : Selected ? ButtonState.SELECTED : ButtonState.ACTIVE;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Show a state that was set while the button was disabled.
        var shown = _state == ButtonState.NONE ? _prevState : _state;
        bool interactable = Interactable;
        _state = ButtonState.NONE;
        SetState(shown);
        // It may have been set without a change of state.
        Interactable = interactable;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (_prevState, _state) = (_state, ButtonState.NONE);
        _pointerIn = false;
    }

    private void Show(bool interactable, bool selected, AnimIndex anim)
    {
        (Interactable, Selected) = (interactable, selected);
        PlayAnim(anim);
    }
}
