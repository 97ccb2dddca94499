/*
 * Names one game item and its quantity inside a warehouse entry, filled from the reply through the
 * property keys.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>One game item of a <see cref="WarehouseItem"/>.</summary>
public sealed class WarehouseItemDetail : ReplyItem<WarehouseItemDetail>
{
    [ReplyKey("item_id")] public string? Id { get; set; }
    [ReplyKey("item_quantity", ValueKind.IntFromText)] public int Quantity { get; set; }
    [ReplyKey("game_item_key")] public string? Key { get; set; }
}
