/*
 * Names the item to sell and the quantity, which is 0 until set.
 */
namespace Brask.Client.Service;

public sealed class SellItemRequest
{
    public string item_id { get; set; } = "";
    public int qty { get; set; }
}
