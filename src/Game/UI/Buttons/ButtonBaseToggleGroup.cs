/*
 * Keeps one button of a list selected, like a row of tabs. Init copies the list, adds a listener
 * to each button's onClick and then acts out a click on the default one. Real clicks and
 * ClickButton both go through OnButtonClicked, which lets Select change the button states and then
 * tells the delegate. _selectedBtn holds the current index, and ResetStates repaints the buttons
 * from it.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Buttons of which one is selected.</summary>
public sealed class ButtonBaseToggleGroup : Component
{
    [Stored] private List<ButtonBaseController> _Buttons = [];

    /// <summary>Sets itself up on start and selects its first button.</summary>
    [Stored] private bool _SetupOnStart = false;

    // The listener added to each button, kept for removal.
    private readonly List<Action> _listeners = [];
    /// <summary>
    /// A copy of the list given to Init, so later changes to that list can't shift the pairing with
    /// _listeners by index.
    /// </summary>
    private List<ButtonBaseController> _buttons = [];
    private IButtonBaseToggleGroupDelegate? _delegate;
    private int _selectedBtn;

    public bool Initialized { get; private set; }

    public int ButtonCount => _buttons.Count;

    public int SelectedButton => _selectedBtn;

    public void Init(IButtonBaseToggleGroupDelegate? selectionDelegate, int defaultSelected) =>
        Init(_Buttons, selectionDelegate, defaultSelected);

    /// <summary>Replaces an earlier set-up.</summary>
    public void Init(List<ButtonBaseController> buttons, IButtonBaseToggleGroupDelegate? selectionDelegate, int defaultSelected)
    {
        // Has to come before _buttons is replaced, because the old listeners are removed from the
        // old buttons by index.
        StopListening();
        (_buttons, _delegate) = ([.. buttons], selectionDelegate);
        foreach (var button in _buttons)
        {
            void Report() => OnButtonClicked(button);
            _listeners.Add(Report);
            button.onClick.Add(Report);
            button.SetState(ButtonState.ACTIVE);
        }
        // The delegate hears of the default selection here, while Initialized is still false
        // during a first set-up.
        ClickButton(defaultSelected);
        Initialized = true;
    }

    /// <summary>Does what a click on that button does.</summary>
    public void ClickButton(int index)
    {
        if (Find(index) is { } button)
            OnButtonClicked(button);
    }

    public void SetButtonActive(int index, bool active)
    {
        if (Find(index) is { } button)
            button.Object.Active = active;
    }

    public void SetButtonState(int index, ButtonState state) => Find(index)?.SetState(state);

    /// <summary>Shows again which button is selected.</summary>
    public void ResetStates()
    {
        for (int i = 0; i < _buttons.Count; i++)
            SetButtonState(i, i == _selectedBtn ? ButtonState.SELECTED : ButtonState.ACTIVE);
    }

    protected override void OnStart()
    {
        if (_SetupOnStart && _buttons.Count == 0 && _Buttons.Count > 0)
            Init(null, 0);
    }

    protected override void OnDestroy() => StopListening();

    private void OnButtonClicked(ButtonBaseController button)
    {
        int index = _buttons.IndexOf(button);
        Select(index);
        _delegate?.OnButtonSelected(index, button);
    }

    private void Select(int index)
    {
        if (Find(index) is not { } button)
            return;
        // A fresh group starts at index 0 with no button shown as selected, so Init with default 0
        // ends here: the state is set without asking ValidateSelection.
        if (index == _selectedBtn)
        {
            button.SetState(ButtonState.SELECTED);
            return;
        }
        // Without a delegate the comparison is null == false, which is false, so the selection
        // goes ahead.
        if (_delegate?.ValidateSelection(index, button) == false)
            return;
        SetButtonState(_selectedBtn, ButtonState.ACTIVE);
        _selectedBtn = index;
        button.SetState(ButtonState.SELECTED);
    }

    private ButtonBaseController? Find(int index) => _buttons.ElementAtOrDefault(index).Live();

    private void StopListening()
    {
        for (int i = 0; i < _listeners.Count; i++)
            _buttons[i].onClick.Remove(_listeners[i]);
        _listeners.Clear();
    }
}
