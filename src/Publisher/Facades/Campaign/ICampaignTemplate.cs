using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The values of one campaign template.</summary>
public interface ICampaignTemplate : IMessageBody
{
    void LoadObjectFromJsonData(JToken json);

    /// <param name="json">As in <see cref="CampaignInfo.TemplateValues"/>.</param>
    void LoadObjectFromJsonData(string json);
}
