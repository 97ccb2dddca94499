/*
 * Shows one defender's place, either as a hero card or as an info widget, depending on the stored
 * ViewType. Init may run again with a new config: it switches the state objects and then fills the
 * look in use. Taps on the place and on the card both end in OnClick, which passes them to the
 * listener from the latest config, and only in Manage mode.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A defender's place in the castle view.</summary>
public sealed class CastleMercenarySlotController : Component
{
    public enum View
    {
        /// <summary>Shows the hero as a card.</summary>
        UseCard = 0,

        /// <summary>Shows what the hero is like.</summary>
        UseSlot = 1,
    }

    public enum State
    {
        Empty = 0,
        Equipped = 1,
    }

    public sealed class Config
    {
        public CastleViewMode.ViewMode ViewMode;
        public int Slot;
        public UserMercenary? Mercenary;
        public ICastleMercenarySlotControllerListener? Listener;
    }

    [Stored] private View ViewType = View.UseCard;

    /// <summary>One for each <see cref="State"/>, in that order.</summary>
    [Stored] private List<SceneObject> StateObjects = [];
    [Stored] private CharacterInfoWidget? MercenaryInfo = null;
    [Stored] private SceneObject? AffinityObject = null;
    [Stored] private Transform? CardContainer = null;

    private Config config = new();
    private UICharacterCardView? cardView;

    public ICastleMercenarySlotControllerListener? listener => config.Listener;

    public void Init(Config config)
    {
        this.config = config;
        // The state follows from the hero alone, so a caller can't pass one that contradicts it.
        var state = config.Mercenary == null ? State.Empty : State.Equipped;
        // The state's number is the index of the object to show: with a hero it is 1, so object 1
        // is turned on and object 0 off.
        foreach (var (index, look) in StateObjects.Index())
            look.Active = index == (int)state;
        if (ViewType == View.UseSlot)
            AffinityObject.SafeSetActive(state == State.Equipped);
        // A free place is done once its state object shows; all that follows needs a hero.
        if (config.Mercenary is not { } hero)
            return;
        if (ViewType == View.UseSlot)
        {
            MercenaryInfo?.Init(new() { UserMercenary = hero, MercenaryData = hero.GetGameData() });
            return;
        }
        // The field goes by ref, so the view that Show puts there is handed back to it at the next
        // Init.
        HeroCardSlot.Show(ref cardView, CardContainer, new()
        {
            UserMercenary = hero,
            IsInteractible = config.ViewMode == CastleViewMode.ViewMode.Manage,
            OnClick = OnClickCard,
        });
    }

    [Handler]
    public void OnClick()
    {
        if (config.ViewMode == CastleViewMode.ViewMode.Manage)
            listener?.OnSlotClicked(this, config.Slot, config.Mercenary);
    }

    /// <summary>
    /// A card tap takes the same way as a tap on the place, so the check for Manage mode holds for
    /// both.
    /// </summary>
    public bool OnClickCard(UICharacterCardView card)
    {
        OnClick();
        return true;
    }
}
