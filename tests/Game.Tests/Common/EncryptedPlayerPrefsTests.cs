/*
 * Checks that texts stored through the encrypted settings come back as they were but can't be read
 * in the plain ones, and that a list survives being saved and loaded. Prefs reads the same key
 * beneath the encryption.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Common;

public sealed class EncryptedPlayerPrefsTests : HostTest
{
    [Fact]
    public void Secrets_are_stored_unreadably()
    {
        Assert.Equal("", EncryptedPlayerPrefs.GetString("token"));

        EncryptedPlayerPrefs.SetString("token", "geheim");
        EncryptedPlayerPrefs.Save();
        string stored = Prefs.GetText("token");
        Assert.Equal("geheim", EncryptedPlayerPrefs.GetString("token"));
        Assert.DoesNotContain("geheim", stored);

        EncryptedPlayerPrefs.SetString("token", "geheim");
        // Storing the same text again must give a different stored value.
        Assert.NotEqual(stored, Prefs.GetText("token"));

        // A stored value that can't be decrypted reads as empty, just like a missing one, and
        // doesn't throw.
        Prefs.SetText("token", "changed");
        Assert.Equal("", EncryptedPlayerPrefs.GetString("token"));

        EncryptedPlayerPrefs.DeleteKey("token");
        Assert.False(Prefs.Has("token"));
    }

    [Fact]
    public void A_record_comes_back_from_the_settings()
    {
        Assert.Null(Utilities.Load<List<int>>("levels"));
        Utilities.Save("levels", new List<int> { 3, 4 });
        Assert.Equal([3, 4], Utilities.Load<List<int>>("levels"));
    }
}
