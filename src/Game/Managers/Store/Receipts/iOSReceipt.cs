/*
 * Holds the fields of an iOS purchase, of which ParseReceipt sets only transaction_id.
 */
using System.Globalization;
using Brask.Pellam;

public sealed class iOSReceipt : Receipt
{
    public string original_purchase_date_pst = "";
    public long original_transaction_id;
    public long original_purchase_date_ms;
    public long transaction_id;
    public int quantity;
    public string product_id = "";
    public long purchase_date_ms;
    public string purchase_date = "";
    public string original_purchase_date = "";
    public string purchase_date_pst = "";
    public string bid = "";
    public long item_id;

    /// <param name="text">The transaction id.</param>
    public void ParseReceipt(string text)
    {
        LogManager.Log("RECEIPT = " + text);
        // Text that is null, not a whole number or too large for a long gives 0 instead of an
        // exception, so 0 means that no id could be read.
        transaction_id = long.TryParse(text, CultureInfo.InvariantCulture, out long id) ? id : 0;
        LogManager.Log("Value Transaction Id = " + transaction_id);
    }
}
