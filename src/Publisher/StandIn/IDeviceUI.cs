using ZorvSDK.Base;

namespace ZorvSDK.StandIn;

/// <summary>What a real device would show by itself. Each task ends once: true if the player agreed.</summary>
public interface IDeviceUI
{
    Task<bool> ConfirmAccount(AuthProviderCode provider);

    Task<bool> ConfirmPayment(string goodsName, string price);

    /// <summary>Stands in for the support form.</summary>
    void ShowHelpDesk();

    /// <summary>Translates a text id of the store's listing into the player's language.</summary>
    string Translate(string textId);
}
