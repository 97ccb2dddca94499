namespace ZorvSDK.Base;

/// <summary>The user data that the game attaches to its install, start, end and purchase logs.</summary>
public static class LogUserData
{
    /// <param name="accountId">The player's account at the publisher.</param>
    /// <param name="attributionId">The attribution service's device id, if there is one.</param>
    /// <param name="userId">The player's id at the game server.</param>
    public static Dictionary<string, string?> Texts(string accountId, string? attributionId, string userId) => new()
    {
        ["zorv_game_uid"] = accountId,
        ["adjustid"] = attributionId,
        ["brask_uid"] = userId,
        ["leanplum_uid"] = userId,
    };

    public static Dictionary<string, long> Numbers(int level) => new() { ["ulv"] = level };
}
