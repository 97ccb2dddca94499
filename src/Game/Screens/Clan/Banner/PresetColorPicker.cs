/*
 * Keeps a row of colour buttons that later calls of Init reuse and extend. A click moves the mark
 * first and then reports the index, whereas SelectColor by itself reports nothing.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One of several colours.</summary>
public sealed class PresetColorPicker : Component
{
    private readonly List<PresetColorButton> _colorButtons = [];

    [Stored] private SceneObject _ColorsContainer = null!;

    private Action<int>? _onColorSelected;

    /// <param name="onColorSelected">Gets the colour's place in the palette.</param>
    public void Init(List<Color> palette, int selectedIndex, Action<int>? onColorSelected)
    {
        _onColorSelected = onColorSelected;
        // Loads only the missing buttons: with 5 present and a palette of 8, three are added. A
        // button that can't be loaded ends the loop.
        while (_colorButtons.Count < palette.Count && UIPrefabsManager.Load<PresetColorButton>(Const.GUILDS_COLOR_BUTTON_PREFAB) is { } button)
        {
            // Each click handler needs its own fixed index, as the count grows.
            int index = _colorButtons.Count;
            button.Object.SetParent(_ColorsContainer);
            button.onClick.Add(() =>
            {
                SelectColor(index);
                OnColorSelected(index);
            });
            _colorButtons.Add(button);
        }
        for (int i = 0; i < _colorButtons.Count; i++)
        {
            // A longer palette may have been here before.
            _colorButtons[i].Object.Active = i < palette.Count;
            if (i < palette.Count)
                _colorButtons[i].SetColor(palette[i]);
        }
        SelectColor(selectedIndex);
    }

    public void SelectColor(int index)
    {
        // An index outside the list, such as -1, leaves no button marked.
        for (int i = 0; i < _colorButtons.Count; i++)
            _colorButtons[i].ShowSelected(i == index);
    }

    private void OnColorSelected(int index) => _onColorSelected?.Invoke(index);
}
