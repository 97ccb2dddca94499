/*
 * Lets inventory, store and selection lists use the card through their own interfaces. SetItem,
 * Set and InitListObject each turn their input into a Config and pass it to Init. Taps arrive in
 * OnClickCard, which runs the callback from that Config or else opens the tooltip.
 */
using System.Numerics;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

// What inventory, store and selection lists ask of a card.
public sealed partial class UITalismanCardView : IGlobalListObject, InventoryTabsController.IConsumableCard, IStoreIcon
{
    /// <summary>
    /// The pivot before the first offset. With a template pivot of (0.5, 0.5) and an offset of (0,
    /// 0.1), repeated calls of Set all give (0.5, 0.6) and don't add up.
    /// </summary>
    private Vector2? templatePivot;

    /// <summary>
    /// Turns true when Set has shown a talisman with known game data; the other two ways to fill
    /// the card don't touch it.
    /// </summary>
    public bool IsReady { get; private set; }

    public string TemplatePath { get; set; } = "";

    /// <param name="item">A talisman, or a drop that gives one.</param>
    public void SetItem(IConsumable item, Action<IConsumable?>? onClick)
    {
        // Tries the item itself, then the talisman in a drop's payload, then one derived from the
        // item's id. If all give null, the card stays as it was.
        if ((item as Talisman ?? (item as ProductDrop)?.Payload?.Talisman ?? Talisman.GetTalismanDrop(item.GetID())) is not { } talisman)
            return;
        var shown = new Config { UserTalisman = talisman, ShowMaxEvoSlots = false };
        // The callback gets the item that was passed in, not the talisman found in it. Without a
        // callback OnClick stays null and a tap opens the tooltip.
        if (onClick != null)
            shown.OnClick = _ =>
            {
                onClick(item);
                return true;
            };
        Init(shown, useDisabled: false);
    }

    public void Set(IconConfig icon, bool isInteractable, Vector2 tooltipOffset)
    {
        // Pooled cards come back: the offset always counts from the template's pivot.
        Rect.Pivot = (templatePivot ??= Rect.Pivot) + tooltipOffset;
        var talisman = Talisman.GetTalismanDrop(icon.Id);
        // An id without game data stops here, before Init would log it as an error.
        if (talisman.GetGameData() == null)
            return;
        Init(new() { UserTalisman = talisman, ShowMaxEvoSlots = false, IsInteractible = isInteractable }, useDisabled: false);
        IsReady = true;
    }

    public void InitListObject(object? config, int buttonId, Action<string, int>? clickCallback, GlobalListController parent)
    {
        if (config is Config shown)
            Init(shown, useDisabled: false);
        else
            LogManager.LogError($"A talisman card can't show {config?.GetType().Name ?? "nothing"}", LogChannel.UI);
    }

    public void SetSelectedObject(bool isSelected) => SetSelected(isSelected);

    public string GetObjectId() => UserTalisman?.Id ?? "";

    /// <summary>
    /// The card deals with its taps in OnClickCard, so it offers the list no action of its own.
    /// </summary>
    public Action<string, int>? GetObjectClick() => null;

    public Transform GetTransform() => Transform;

    public void OnReuse() { }

    [Handler]
    public void OnClickCard()
    {
        UISounds.Play(UISounds.SELECT_CARD);
        // The tooltip's target is the middle of the card's width at its Min.Y edge, converted from
        // local to world space.
        if (onClick != null)
            onClick(this);
        else if (UserTalisman != null)
            OpenTalismanTooltip(UserTalisman, Transform.PointToWorld(new(Rect.Area.Center.X, Rect.Area.Min.Y, 0)));
    }

    public void OpenTalismanTooltip(Talisman talisman, Vector3 targetPosition) =>
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new() { ObjPrefab = Const.CHARACTER_TALISMAN_TOOLTIP_PREFAB, ObjConfig = new TalismanTooltip.Config { Talisman = talisman } },
            targetPosition);
}
