/*
 * Feeds broken or oversized input to the readers of records, simulation commands, compressed data
 * and images. Each case pins either the value that remains or the type of exception, since callers
 * can handle just the failures they expect. A game with a null row in its might table is set up
 * before each test.
 */
using System.Buffers.Binary;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;
using Newtonsoft.Json;

namespace Brask.Tests.Model;

/// <summary>What comes from outside fails where it is read, with the error that its reader expects.</summary>
public sealed class DamagedInputTests : IDisposable
{
    private readonly PlayedGame game = new("""{"might":{"pk":"id","items":[null,{"id":"skill"}]}}""");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Nulls_in_lists_of_records_are_dropped_and_empty_slots_stay()
    {
        // The null row comes before "skill" in the table and must not break the lookup.
        Assert.NotNull(game.Gamedata!.Might.FindByPK("skill"));
        Assert.Single(PlayedGame.Read<Gift>("""{"orig_items":[null,{}]}""").Items);
        // Lists of strings and of talisman models keep their nulls, because there a null is an
        // empty slot and dropping it would shift the ones behind it.
        Assert.Equal(2, PlayedGame.Read<List<string?>>("""[null,"t1"]""").Count);
        Assert.Empty(SimJson.Read<List<SimSystemCommand>>("[null]")!);
        Assert.Equal(2, SimJson.Read<List<SimTalismanModel?>>("[null,{}]")!.Count);
        Assert.Equal(0, MightUtility.GetMight((List<MercenarySkill>)[null!]) + MightUtility.GetMight((List<Talisman>)[null!]));
    }

    /// <summary>
    /// The first has an array where a type name belongs, the second a tick too large for a 64-bit
    /// integer. Neither may escape as a cast or overflow error.
    /// </summary>
    [Theory]
    [InlineData("""[{"type_name":[]}]""")]
    [InlineData("""[{"type_name":"Brask.Simulation.SimCommand_Retreat","tick":12345678901234567890123}]""")]
    public void A_malformed_command_is_a_json_error(string json) =>
        Assert.ThrowsAny<JsonException>(() => SimJson.Read<List<SimSystemCommand>>(json));

    /// <summary>
    /// The two numbers lie beyond the year 9999, whether read as seconds or milliseconds, so
    /// DateTime cannot hold them.
    /// </summary>
    [Theory]
    [InlineData("\"soon\"")]
    [InlineData("1e30")]
    [InlineData("999999999999999")]
    [InlineData("[]")]
    public void A_malformed_date_is_a_json_error(string value) =>
        Assert.ThrowsAny<JsonException>(() => PlayedGame.Read<TalentStat>($$"""{"cooldown":{{value}}}"""));

    [Fact]
    public void A_document_that_claims_to_unpack_to_gigabytes_is_refused()
    {
        byte[] bomb = new byte[2_000_000];
        // The last four bytes, in little-endian order, state the unpacked size: 1,900,000,000
        // bytes out of 2,000,000. The claim alone has to be enough for the refusal, before memory
        // is set aside.
        BinaryPrimitives.WriteUInt32LittleEndian(bomb.AsSpan(^4..), 1_900_000_000);
        Assert.Contains("more than", Assert.Throws<InvalidDataException>(() => CompressionHelper.Decompress(bomb)).Message);
    }

    [Fact]
    public void Images_from_outside_are_small_png_or_jpeg_files()
    {
        using var host = EngineHost.Headless();
        byte[] svg = """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"/>"""u8.ToArray();
        // The same drawing passes once it is a PNG and is refused as SVG, so the format decides
        // here and not the picture.
        Assert.Equal(8, Texture.ReadUntrusted(Texture.Read(svg).ToPng(), "small").Width);
        Assert.Throws<InvalidDataException>(() => Texture.ReadUntrusted(svg, "vector"));
        // A proper PNG, refused for its width of 5000.
        Assert.Throws<InvalidDataException>(() => Texture.ReadUntrusted(new Texture(5000, 1).ToPng(), "wide"));
    }

    [Fact]
    public void A_gift_argument_that_translates_to_an_ordinal_shows_the_ordinal()
    {
        (game.Texts["ID_REWARD"], game.Texts["ID_RANK"]) = ("Rank {0}", "ORD_2");
        // The argument takes two steps: ID_RANK translates to ORD_2, which then becomes "2.".
        Assert.Equal("Rank 2.", PlayedGame.Read<Gift>("""{"message":"ID_REWARD","payload":{"msg_args":["ID_RANK"]}}""").Message);
    }
}
