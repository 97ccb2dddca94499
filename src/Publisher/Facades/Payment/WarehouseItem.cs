/*
 * Describes one entry of bought goods: its quantities, its receiver and the game items it consists
 * of. A reply fills the properties through their keys, and each WarehouseItemDetail in Items is
 * one of those game items.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>Bought goods that wait to be handed to a character.</summary>
public sealed class WarehouseItem : ReplyItem<WarehouseItem>
{
    [ReplyKey("warehouse_item_id")] public string? Id { get; set; }
    [ReplyKey("goods_id", ValueKind.IntFromText)] public int GoodsId { get; set; }
    [ReplyKey("delivery_quantity", ValueKind.IntFromText)] public int DeliveryQuantity { get; set; }
    [ReplyKey("pending_quantity", ValueKind.IntFromText)] public int PendingQuantity { get; set; }
    /// <summary>
    /// Is 0 on a new object, because an int cannot show that no receiver was given.
    /// </summary>
    [ReplyKey("receiver_game_server_id", ValueKind.IntFromText)] public int ReceiverGameServerId { get; set; }
    [ReplyKey("receiver_char_key")] public string? ReceiverCharKey { get; set; }
    /// <summary>
    /// Stays text, like TakeEffectiveUntil; a caller that needs a time must parse it.
    /// </summary>
    [ReplyKey("registered")] public string? Registered { get; set; }
    [ReplyKey("first_request_from_code", ValueKind.IntFromText)] public int FirstRequestFromCode { get; set; }
    [ReplyKey("take_effective_until")] public string? TakeEffectiveUntil { get; set; }
    [ReplyKey("warehouse_goods_id")] public string? WarehouseGoodsId { get; set; }
    [ReplyKey("request_key")] public string? RequestKey { get; set; }
    [ReplyKey("is_cancelable", ValueKind.BoolFromText)] public bool IsCancelable { get; set; }
    /// <summary>
    /// Has no initial list, so it is null on a new object; test it before looping.
    /// </summary>
    [ReplyKey("items")] public List<WarehouseItemDetail>? Items { get; set; }
}
