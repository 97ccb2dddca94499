namespace Brask.Sarvik.UI;

/// <summary>Offers products in a tooltip.</summary>
public sealed class PurchaseProductTooltipController : UIComponentBase
{
    public sealed class Config
    {
        public string CellPath = "";
        public List<string> ProductIds = [];
    }
}
