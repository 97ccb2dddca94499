using Newtonsoft.Json;

namespace Brask.Client.Model;

// Each way to sign in has its own proof of who the player is.
public sealed partial class User
{
    [JsonProperty] private int _expireTokenMin { get; set; }
    [JsonProperty] private GameCenterInfo? _gcInfo { get; set; }
    [JsonProperty] private string? _gpToken { get; set; }

    public User() => UpdateUserInfo();

    public User(string email, string password)
        : this() => (Email, Password) = (email, password);

    public User(string accessToken)
        : this() => GuestToken = accessToken;

    /// <summary>Sent in a header, never in the account's JSON.</summary>
    [JsonIgnore] public string? GuestToken { get; set; }

    public static User GuestUser() => new();

    public static User FacebookLogin(string accessToken) => new() { Facebook = new() { Token = accessToken } };

    public static User GameCenterLogin(GameCenterInfo info) => new() { _gcInfo = info };

    public static User GooglePlayLogin(string token, string name) => new() { Name = name, _gpToken = token };

    public void UpdateUserInfo() => RecordContext.Current.DescribeDevice(this);
}
