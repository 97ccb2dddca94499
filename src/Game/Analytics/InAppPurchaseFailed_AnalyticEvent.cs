namespace Brask.Pellam;

/// <summary>A purchase with real money failed.</summary>
public sealed class InAppPurchaseFailed_AnalyticEvent : AnalyticEvent
{
    public string goodsKey = "";
    public int errorCode;
    public string error = "";
}
