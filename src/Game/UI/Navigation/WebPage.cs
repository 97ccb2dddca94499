using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Opens web pages in the player's browser.</summary>
public static class WebPage
{
    /// <summary>Without a browser, the player is told the address.</summary>
    public static void Open(string address)
    {
        if (Device.Current.OpenUrl(address))
            return;
        Alert.Show(new()
        {
            Title = Texts.Localize("ID_NO_BROWSER_TITLE"),
            Message = Texts.Localize("ID_NO_BROWSER_MESSAGE", RichText.Quote(address)),
            UILayer = Alert.FrontLayer,
            ShowClose = false,
            ButtonConfigs = [Alert.GetGenericCloseButton("ID_RETURN", 0)],
        });
    }
}
