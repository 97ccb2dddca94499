namespace ZorvSDK.Facebook;

/// <summary>Which friends the invitation dialog offers. It is sent as its name, spelled as here.</summary>
public enum FriendsFilter
{
    None,
    AppUsers,
    AppNonUsers,
}
