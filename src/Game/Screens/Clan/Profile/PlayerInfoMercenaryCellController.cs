/*
 * Fills one cell of the party list with a hero's card, name and traits. Init reuses the card held
 * in _card, and the traits become localization keys in SetText.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card, and beside it what the hero is.</summary>
public sealed class PlayerInfoMercenaryCellController : UIComponentBase
{
    [Stored] private Transform _CardContainer = null!;
    [Stored] private Label? _Name = null;
    [Stored] private Label? _Affinity = null;
    [Stored] private Label? _Class = null;
    [Stored] private Label? _Race = null;
    [Stored] private Label? _Weapon = null;

    private UICharacterCardView? _card;

    public void Init(UserMercenary? hero)
    {
        // A null hero, or one without game data, returns before the card or a label is touched.
        if (hero?.GetGameData() is not { } data)
            return;
        // Passed by ref so that the slot can keep the card in _card for the next Init of this
        // cell.
        HeroCardSlot.Show(ref _card, _CardContainer, new() { UserMercenary = hero, MercenaryData = data, IsInteractible = false, IsUserMercenary = false });
        _Name.SafeSetText(hero.LocalizedCustomName);
        SetText(_Affinity, data.Affinity.ToString());
        SetText(_Class, data.Class.ToString());
        SetText(_Race, data.Race);
        SetText(_Weapon, data.WeaponClass);
    }

    /// <summary>
    /// The key is the upper-case value after a prefix, so "Sword" looks up ID_SWORD. A new value in
    /// the game data needs a text under such a key.
    /// </summary>
    private void SetText(Label? label, string value) => label.SafeSetText(LocalizeText("ID_" + value.ToUpperInvariant()));
}
