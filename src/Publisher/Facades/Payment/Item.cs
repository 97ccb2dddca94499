using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>A product of the store.</summary>
public sealed class Item : ReplyItem<Item>
{
    [ReplyKey("pg_goods_key", Required = true)] public string GoodsKey { get; set; } = "";
    [ReplyKey("details", Required = true)] public ItemDetails Details { get; set; } = new();
}
