/*
 * Shows one place of the party: either the hero's info and card, or the empty view.
 * SetUserMercenary can be called again for another hero and reuses the card held in _card. A tap
 * on the card goes to the screen's ShowCharacterInfo, while the change button passes the slot to
 * the callback.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A place of the party: who stands there, and a button to put somebody else there.</summary>
public sealed class PartyManagementWidgetController : UIComponentBase
{
    [Stored] private CharacterInfoWidget _characterView = null!;
    [Stored] private UIRect _cardContainer = null!;
    [Stored] private SceneObject _characterInfoContainer = null!;
    [Stored] private SceneObject _emptyViewContainer = null!;
    [Stored] private SceneObject _LeaderObject = null!;
    [Stored] private Label _MaxLevelText = null!;

    private Action<int>? _onChange;
    private int _slot;
    private UICharacterCardView? _card;

    public UserMercenary? Mercenary { get; private set; }

    /// <param name="onChange">Gets the slot.</param>
    public void SetUserMercenary(PartyManagementController screen, UserMercenary? hero, int slot, Action<int> onChange)
    {
        Mercenary = hero;
        _slot = slot;
        _onChange = onChange;
        _characterInfoContainer.Active = hero != null;
        _emptyViewContainer.Active = hero == null;
        // Slot 0 is the leader's place and is marked even while nobody stands there.
        _LeaderObject.Active = slot == 0;
        // Without a hero, or without his game data, the texts and the card stay as they were.
        if (hero?.GetGameData() is not { } data)
            return;

        _characterView.Init(new() { UserMercenary = hero });
        _characterView.SetClassText(HeroTexts.GetRaceClassWeapon(data.Race, data.Class.ToString(), data.WeaponClass));
        // If the evolution isn't found, only the slash is shown.
        _MaxLevelText.Text = $"/ {Gamedata.Evolution.FindByPK(hero.EvoId)?.MaxLevel}";
        HeroCardSlot.Show(ref _card, _cardContainer, new()
        {
            UserMercenary = hero,
            OnClick = _ =>
            {
                screen.ShowCharacterInfo(hero);
                return true;
            },
        });
    }

    [Handler]
    public void OnChangeButton() => _onChange?.Invoke(_slot);
}
