/*
 * Pairs a hero's card with a button that shows either its select or its deselect look. Init stores
 * the hero, the callback and the number to send back, and clears the selection. A click only
 * reports to the callback; the owner of the cell has to call SetSelected to change the look.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero with a button that selects or deselects.</summary>
public sealed class CharacterSelectionCell : ScrollViewCell
{
    [Stored] private UIRect? _CardContainer = null;
    [Stored] private SceneObject? _ButtonSelectBackground = null;
    [Stored] private SceneObject? _ButtonSelectText = null;
    [Stored] private SceneObject? _ButtonDeselectBackground = null;
    [Stored] private SceneObject? _ButtonDeselectText = null;

    private UICharacterCardView? _uiCard;
    private UserMercenary? _userMercenary;
    private Action<string, int>? _onSelect;
    private int _buttonId;
    private bool _isSelected;

    public void Init(UserMercenary hero, Action<string, int>? onSelect, int buttonId)
    {
        _userMercenary = hero;
        _onSelect = onSelect;
        _buttonId = buttonId;
        // Clears the state left by a hero shown earlier in this cell, so a hero already selected
        // must be marked again after Init.
        SetSelected(false);
        // The card is passed by reference, so the helper can store the one it shows in the field
        // for the next call.
        HeroCardSlot.Show(ref _uiCard, _CardContainer, new() { UserMercenary = hero });
    }

    public bool GetIsSelected() => _isSelected;

    public void SetSelected(bool isSelected)
    {
        _isSelected = isSelected;
        UIUtility.ToggleObjects([_ButtonSelectBackground, _ButtonSelectText], !isSelected);
        UIUtility.ToggleObjects([_ButtonDeselectBackground, _ButtonDeselectText], isSelected);
    }

    /// <summary>
    /// Sends the number from Init unchanged, so that the receiver can tell which cell was clicked.
    /// Before Init there is no callback and nothing happens.
    /// </summary>
    [Handler]
    public void OnClickSelect() => _onSelect?.Invoke(_userMercenary?.ID ?? "", _buttonId);
}
