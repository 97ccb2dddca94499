namespace ZorvSDK.Facebook;

/// <summary>The kind of share dialog. It is sent as its name, spelled as here.</summary>
public enum ShareDialogMode
{
    Automatic,
    Native,
    Web,
    Feed,
}
