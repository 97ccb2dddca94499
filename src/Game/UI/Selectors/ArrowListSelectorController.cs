/*
 * Steps through a list of options, wrapping round at both ends. Init stores the options and
 * selects the first one to show without calling the listener; the two step methods select, let the
 * base class do its part and then call it. Select sets the index and the inherited option text
 * together, so that they don't drift apart.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Cycles through a list of options.</summary>
public sealed class ArrowListSelectorController : ArrowSelectorController
{
    public sealed class Config
    {
        public string Text = "";

        /// <summary>Of the text; black leaves it as it is.</summary>
        public Color Color = Color.Black;

        /// <summary>What the option means to the screen.</summary>
        public string Value = "";
    }

    /// <summary>Hidden when there is only one option.</summary>
    [Stored] private List<SceneObject> _Arrows = [];

    private List<Config> _options = [];
    private Action<Config, int>? _OnValueChanged;
    private int _currentIndex;

    /// <summary>
    /// Also 0 when there are no options.
    /// </summary>
    public int GetCurrentIndex() => _currentIndex;

    public void Init(List<string> options, int selectedIndex) =>
        Init(options.ConvertAll(text => new Config { Text = text }), selectedIndex, null);

    /// <param name="onValueChanged">Gets the new option and its place after each step.</param>
    public void Init(List<Config> options, int selectedIndex, Action<Config, int>? onValueChanged)
    {
        (_options, _OnValueChanged) = (options, onValueChanged);
        _Arrows.ForEach(arrow => arrow.Active = options.Count > 1);
        // With three options, 7 becomes 2 and -1 becomes 0. For an empty list the inner Max keeps
        // the upper bound at 0, since Clamp throws if it lies below the lower one.
        Select(Math.Clamp(selectedIndex, 0, Math.Max(0, options.Count - 1)));
        UpdateLabel();
    }

    public override void UpdateLabel()
    {
        base.UpdateLabel();
        if (_options.Count > 0 && _options[_currentIndex].Color is var color && color != Color.Black && _CurrentOptionText.Live() is { } label)
            label.Color = color;
    }

    protected override void IncreaseSelection()
    {
        // With no options the remainder below would divide by zero.
        if (_options.Count == 0)
            return;
        Select((_currentIndex + 1) % _options.Count);
        base.IncreaseSelection();
        // Called last, so the listener already gets the new place from GetCurrentIndex.
        _OnValueChanged?.Invoke(_options[_currentIndex], _currentIndex);
    }

    protected override void DecreaseSelection()
    {
        if (_options.Count == 0)
            return;
        // Adding the count first avoids a negative index: with three options, 0 leads to (0 + 3 -
        // 1) % 3 = 2.
        Select((_currentIndex + _options.Count - 1) % _options.Count);
        base.DecreaseSelection();
        _OnValueChanged?.Invoke(_options[_currentIndex], _currentIndex);
    }

    private void Select(int index)
    {
        _currentIndex = index;
        // An empty list has no entry even at index 0, so its text is empty.
        _currentOption = _options.Count > 0 ? _options[index].Text : "";
    }
}
