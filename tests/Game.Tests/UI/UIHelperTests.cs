/*
 * Holds separate checks of small interface helpers: links, ages, colours, rarities, and the scale
 * and shake motions. The helpers are mostly called directly and their results compared. The two
 * motions run frame by frame under a frame limit, so one that never ends fails its assertion
 * instead of hanging.
 */
using System.Numerics;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;
using Shake = Brask.Sarvik.UI.Shake;

namespace Brask.Tests.UI;

public sealed class UIHelperTests : UITest
{
    /// <summary>
    /// Everything after the first slash behind the name is the configuration, further slashes
    /// included. Names must match in case, and a number is not taken as an enum value; both of
    /// those fall back to Hub.
    /// </summary>
    [Theory]
    [InlineData("sarvik://Store/ROTATING/2", Feature.Store, "ROTATING/2")]
    [InlineData("sarvik://CastleSiege", Feature.CastleSiege, "")]
    [InlineData("sarvik://castlesiege", Feature.Hub, "")]
    [InlineData("sarvik://10", Feature.Hub, "")]
    public void A_link_names_a_feature_and_its_configuration(string link, Feature feature, string config) =>
        Assert.Equal((feature, config), DeepLinksManager.ParseClientLink(link));

    [Fact]
    public void Other_links_lead_nowhere()
    {
        DeepLinksManager.GoTo("file:///etc/passwd");
        Assert.Empty(ScreenState.Windows);
    }

    /// <summary>
    /// Units are cut down: 119 s is 1 minute, and 7 days with 23 hours stay 7 days. A time in the
    /// future counts as just now. 360 and 720 days already make 1 and 2 years, which division by
    /// 365 would not give.
    /// </summary>
    [Theory]
    [InlineData(-5, "Just now")]
    [InlineData(1.9, "Just now")]
    [InlineData(59, "59 seconds ago")]
    [InlineData(119, "1 minute ago")]
    [InlineData(120, "2 minutes ago")]
    [InlineData(7 * 86400 + 82800, "7 days ago")]
    [InlineData(360 * 86400, "1 year ago")]
    [InlineData(720 * 86400, "2 years ago")]
    public void An_age_is_told_in_its_largest_unit(double seconds, string text) =>
        Assert.Equal(text, UITimeUtility.GetTimeStampInDeltaTextFormat(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void A_day_of_another_year_says_which_year()
    {
        // The day is taken from the game's own clock, which is what the helper is measured
        // against.
        var day = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime().AddYears(-2);
        Assert.EndsWith($" {day.Year}", UITimeUtility.GetDeltaFromDate(day), StringComparison.Ordinal);
    }

    [Fact]
    public void Colours_are_written_and_read_as_texts()
    {
        Assert.Equal("#FF0000FF", ColorUtil.ColorToHex(new(1, 0, 0)));
        // The number holds three decimal digits per channel: 255, 000, 051.
        Assert.Equal(new Color(1, 0, 51 / 255f), ColorUtil.RGBIntToColor(255000051));
        // A short form doubles its digits, so 3 becomes 33 in hexadecimal, which is 51. Text that
        // can't be read yields the given fallback.
        Assert.Equal(new Color(1, 0, 51 / 255f), ColorUtil.HexToEngineColor("#F03", Color.Clear));
        Assert.Equal(Color.Clear, ColorUtil.HexToEngineColor("#F03Z", Color.Clear));
    }

    [Fact]
    public void Rarities_have_their_colours_and_frames()
    {
        Assert.Equal("#FFC23D", UIColorsHelper.GetRarityColor(4).Color);
        // An index out of range gets the entry of 0.
        Assert.Same(UIColorsHelper.GetRarityColor(0), UIColorsHelper.GetRarityColor(7));
        Assert.Equal(Color.Clear, UIColorsHelper.GetEnchantmentColor(-1));
        // Mercenary ranks start at 1, so 5 is Legendary here; 0 and 6 lie outside and become
        // Common.
        Assert.Equal(
            [RarityHelper.ItemRarity.Common, RarityHelper.ItemRarity.Common, RarityHelper.ItemRarity.Uncommon, RarityHelper.ItemRarity.Legendary, RarityHelper.ItemRarity.Common],
            new[] { 0, 1, 2, 5, 6 }.Select(RarityHelper.GetMercenaryRarity));
        Assert.Equal(3, RarityHelper.DailyStoreFramePaths.Count);
    }

    [Fact]
    public void A_shift_goes_there_and_back()
    {
        var lamp = new SceneObject("Lamp").Add<ShiftScale>();
        (lamp.To, lamp.PingPong, lamp.PlayOnStart, lamp.DestroyAtLifetimeEnd) = (new Vector3(2), true, true, true);
        var sizes = new List<float>();
        for (int i = 0; i < 16 && lamp.Live() != null; i++)
        {
            // The size is read before each frame, so the last entry is the size just before the
            // object was destroyed.
            sizes.Add(lamp.Transform.LocalScale.X);
            Frame(seconds: 0.25);
        }
        Assert.Equal(2, sizes.Max());
        Assert.InRange(sizes[^1], 1, 1.3f);
        Assert.Null(lamp.Live());
    }

    [Fact]
    public void A_shake_calms_down_and_ends()
    {
        var shake = new SceneObject("Box").Add<Shake>();
        shake.ApplyShake(3, 0.5f, 12, Vector3.One);
        float most = 0;
        for (int i = 0; i < 400 && shake.IsShaking; i++)
        {
            Frame();
            most = Math.Max(most, shake.finalPos.Length());
        }
        Assert.False(shake.IsShaking);
        // The lower bound proves that it really moved, the upper one that the displacement stays
        // limited.
        Assert.InRange(most, 0.5f, 1.01f);
    }
}
