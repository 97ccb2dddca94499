namespace Brask.Pellam;

/// <summary>A purchase with real money succeeded.</summary>
public sealed class InAppPurchase_AnalyticEvent : AnalyticEvent
{
    public double price;
    public string currency = "";
    public string goodsId = "";

    public override void ProcessEvent()
    {
        AttributionService.TrackEvent(new(AttributionEvent.Purchase, Math.Round(price, 2), currency));
        MarketingService.Track("INAPP_PURCHASE_SUCCESS", goodsId);
    }
}
