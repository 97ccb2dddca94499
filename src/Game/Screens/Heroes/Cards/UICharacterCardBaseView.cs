using System.Numerics;
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What hero cards, the containers around them and empty slots have in common. Lists pool them.</summary>
public abstract class UICharacterCardBaseView : ScrollViewCell, InventoryTabsController.IConsumableCard, IStoreIcon
{
    public class BaseCardConfig
    {
        /// <summary>An owned hero, an opponent's or a preview; null for an empty slot.</summary>
        public UserMercenary? UserMercenary;

        /// <summary>Shown when there is no <see cref="UserMercenary"/>; otherwise it only decides the background.</summary>
        public MercenaryData? MercenaryData;

        /// <summary>The party slot.</summary>
        public int Slot;

        /// <summary>Knows the hero's health, energy and rest in the tower or arena.</summary>
        public IMercenaryStatusProvider? MercenaryStatusProvider;

        /// <summary>Those that count for the might; null: those that the hero wears.</summary>
        public List<Talisman>? Talismans;

        /// <summary>Replaces what the card does by itself when it is tapped. The card ignores the result.</summary>
        public Func<UICharacterCardView, bool>? OnClick;

        public virtual UserMercenary? GetUserMercenary() => UserMercenary;

        public MercenaryData? GetMercenaryData() => UserMercenary != null ? UserMercenary.GetGameData() : MercenaryData;
    }

    /// <summary>The opener's own object: the card writes its state back into it.</summary>
    protected UICharacterCardView.Config? _config { get; set; }

    public bool IsReady { get; protected set; }

    public string TemplatePath { get; set; } = "";

    public virtual void Init(BaseCardConfig config) => _config = config as UICharacterCardView.Config;

    /// <param name="mercenary">The hero to show from now on; null keeps the present one.</param>
    public virtual void Refresh(UserMercenary? mercenary) { }

    /// <summary>Shows the hero that a purchase, gift or battle gave.</summary>
    public virtual void SetItem(IConsumable item, Action<IConsumable?>? onClick)
    {
        var config = new UICharacterCardView.Config();
        if (item is ProductDrop { Payload: { } payload })
        {
            config.UserMercenary = payload.Mercenary;
            config.OnClick = _ => Report(item, onClick);
        }
        Init(config);
    }

    public virtual void SetDisabledOverlay(bool isDisabled) { }

    public virtual void SetButtonInteractible(bool interactable) { }

    public virtual void SetSelected(bool isSelected) { }

    public void Set(IconConfig icon, bool isInteractable, Vector2 tooltipOffset)
    {
        SetItem(new ProductDrop { Key = icon.Id, Quantity = icon.Quantity }, OpenItemTooltip);
        IsReady = true;
    }

    public void OpenItemTooltip(IConsumable? item)
    {
        if (Gamedata.Items.FindByPK(item?.GetID()) is { } row)
            RewardItemTooltipWidget.OpenBelow(Rect, LocalizeText(row.GetLocalizedName()), LocalizeText(row.GetLocalizedDescription()));
    }

    public UserMercenary? GetCellData() => _config?.UserMercenary;

    public void OnPartyUpdated() => Refresh(_config?.UserMercenary);

    public Transform GetTransform() => Transform;

    public virtual void OnReuse() { }

    protected static bool Report(IConsumable item, Action<IConsumable?>? onClick)
    {
        onClick?.Invoke(item);
        return true;
    }
}
