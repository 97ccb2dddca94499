/*
 * Checks how a stored constant is read as a whole number, a fraction, a boolean, text or a list,
 * and when the caller's default takes its place. Each case of the theory reads one value in four
 * ways, and its fault count covers all four reads together.
 */
using System.Globalization;
using Brask.Client.Gamedata;

namespace Brask.Tests.GameData;

public sealed class ConstantWrapperTests : IDisposable
{
    private readonly HeardErrors errors = [];

    public void Dispose() => errors.Dispose();

    /// <summary>
    /// A missing constant gives all four defaults and four faults. Empty text falls back to the
    /// default only as an int. For 12 the boolean read alone fails, for 1.5 the int read too, and
    /// "x" is good only as text.
    /// </summary>
    [Theory]
    [InlineData(null, 7, 2.5f, true, "d", 4)]
    [InlineData("\"\"", 7, 0f, false, "", 4)]
    [InlineData("\"x\"", 0, 0f, false, "x", 3)]
    [InlineData("12", 12, 12f, false, "12", 1)]
    [InlineData("1.5", 0, 1.5f, false, "1.5", 2)]
    [InlineData("\"1,5\"", 0, 0f, false, "1,5", 3)]
    [InlineData("\" TRUE \"", 0, 0f, true, " TRUE ", 2)]
    [InlineData("true", 0, 0f, true, "true", 2)]
    public void A_default_stands_for_a_missing_constant_only(
        string? stored, int asInt, float asFloat, bool asBool, string asText, int faults)
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes decimals with a comma. Parsing by the current culture would turn "1.5"
        // into 15 and accept "1,5", which the cases rule out.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            var constants = Json.Table<ConstantWrapper>(stored == null ? "" : $$"""{"id":"a","value":{{stored}}}""");

            Assert.Equal(asInt, constants.GetIntConstant("a", 7));
            Assert.Equal(asFloat, constants.GetFloatConstant("a", 2.5f));
            Assert.Equal(asBool, constants.GetBoolConstant("a", true));
            Assert.Equal(asText, constants.GetStringConstant("a", "d"));
            Assert.Equal(faults, errors.Count);
        }
        finally
        {
            // Put back even when an assertion fails, so that later tests on this thread don't
            // inherit it.
            CultureInfo.CurrentCulture = culture;
        }
    }

    [Fact]
    public void Lists_are_split_at_commas()
    {
        var constants = Json.Table<ConstantWrapper>(
            """{"id":"list","value":"5, 7,x,,9"},{"id":"supported_lang","value":"fr,de"},{"id":"heartbeat_timeout","value":"0"}""");
        List<string> english = ["en"];

        // The list of numbers silently drops "x" and the empty entry, while the list of texts
        // keeps both, and the space before 7.
        Assert.Equal([5, 7, 9], constants.GetIntListConstant("list"));
        Assert.Equal(["5", " 7", "x", "", "9"], constants.GetStringListConstant("list"));
        Assert.Null(constants.GetStringListConstant("none"));
        // The caller's "en" comes before the stored languages. Without the constant, the caller's
        // own list is returned.
        Assert.Equal(["en", "fr", "de"], constants.GetSupportedLanguages(english));
        Assert.Same(english, new ConstantWrapper().GetSupportedLanguages(english));
        Assert.Empty(errors);
        // A stored timeout of 0 isn't used; 90 comes back instead.
        Assert.Equal(90, constants.GetHeartbeatTimeout());
    }
}
