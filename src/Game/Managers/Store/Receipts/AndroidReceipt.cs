/*
 * Holds the order data of an Android purchase, which ParseReceipt fills from the purchaseInfo part
 * of the receipt's JSON.
 */
using Brask.Pellam;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

public sealed class AndroidReceipt : Receipt
{
    public string notificationId = "";
    public string orderId = "";
    public string packageName = "";
    public string productId = "";
    public long purchaseTime;
    public int purchaseState;

    public void ParseReceipt(string text)
    {
        try
        {
            // Keys are matched to the field names, so a renamed field would no longer be filled.
            JsonConvert.PopulateObject(JObject.Parse(text)["purchaseInfo"]?.ToString() ?? "", this);
        }
        catch (JsonException)
        {
            LogManager.LogError("AndroidReceipt: Unable to parse Receipt");
        }
    }
}
