using Brask.Pellam;
using Engine;

namespace Brask.Client.Service;

/// <summary>
/// The request that completes a battle, kept on disk until the server has answered it. It is encrypted like the session, so
/// that a loss can't be turned into a win meanwhile.
/// </summary>
internal static class UnsentResult
{
    private const string Name = "unsent-result";

    private static string FilePath => Path.Combine(Device.Current.DataFolder, Name);

    public static void Keep(string request) => Guard(() => AtomicFile.Write(FilePath, EncryptedPlayerPrefs.Vault.Lock(Name, request)));

    public static string? Find()
    {
        string? request = null;
        Guard(() => request = File.Exists(FilePath) ? EncryptedPlayerPrefs.Vault.Open(Name, File.ReadAllText(FilePath)) : null);
        return request;
    }

    public static void Forget() => Guard(() => File.Delete(FilePath));

    /// <summary>Without the file a battle is only lost if the game is closed too soon.</summary>
    private static void Guard(Action access)
    {
        try
        {
            access();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogManager.LogError($"The unsent battle result {FilePath} can't be used: {error.Message}");
        }
    }
}
