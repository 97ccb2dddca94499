/*
 * Checks where the game meets the platform: F11 changes the screen mode and stores it as 1 or 0,
 * and the device id is the MD5 hash of the engine's id.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Boot;

public sealed class PlatformTests : HostTest
{
    [Fact]
    public void A_key_switches_to_full_screen_and_back()
    {
        GlobalSettings.SetUpGlobalGameSettingsObject();
        Assert.False(Screen.FullScreen);

        // The second tap starts from full screen, so the pair covers both directions.
        foreach (bool wanted in (bool[])[true, false])
        {
            InputFeed.TapKey(Key.F11);
            Frame(3);
            Assert.Equal((wanted, wanted ? 1 : 0), (Screen.FullScreen, Prefs.GetInt("IsFullScreen")));
        }
    }

    [Fact]
    public void Without_a_hardware_address_the_device_id_comes_from_the_stored_random_one() =>
        Assert.Equal(AndroidHelper.getMd5Hash(Device.Current.Id), AndroidHelper.generateDeviceUniqueIdentifier(oldBehavior: false));
}
