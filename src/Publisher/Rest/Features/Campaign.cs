/*
 * Asks for the campaigns of one placement and gives the handler a JSON text reduced to the members
 * that Data declares. The answer is converted to Data on its way through ResultText.For, so Data
 * decides what gets through.
 */
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Reads the campaigns of one placement. Answers with a JSON text.</summary>
public sealed class Campaign
{
    public void GetCampaigns(string placement, Action<string> handler)
    {
        var parameters = new OrderedDictionary<string, object?> { ["place"] = placement, ["did"] = ZorvMobileSdk.Instance.GetDeviceId() };
        ZorvHttp.Instance.GET(
            $"campaigns/v1.0/{SdkData.Instance.AppId}", JWTHeader.Create(AccessTokenType.App), parameters,
            ResultText.For(handler, answer => answer.To<Data>()), UriType.API);
    }

    /// <summary>The members of the platform's answer that reach the handler.</summary>
    public sealed class Data
    {
        /// <summary>
        /// The names are matched with those in the platform's JSON, so a renamed field no longer
        /// fills. A member the answer lacks stays null, or 0 for a number.
        /// </summary>
        public Info[]? campaigns;
        public string? placement;

        public sealed class Info
        {
            public int order;
            public string? id;
            public int eType;
            public int template;
            public Value? values;

            public sealed class Value
            {
                public string? url;
                public int uDate;
                public string? uTitle;
            }
        }
    }
}
