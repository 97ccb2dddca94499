/*
 * Turns the clan form a player sends into stored clan data by copying chosen fields, so whatever
 * else the form carries is dropped. Create settles name and tag, refuses taken ones and hands the
 * rest to Apply, which also serves later edits of an existing clan. A failed check throws a
 * Refusal. HasSameBanner has to be asked before Apply, which overwrites the old banner.
 */
using System.Text.RegularExpressions;

namespace Brask.Server;

/// <summary>Checks what a player has entered for a clan, and copies only that.</summary>
internal static partial class ClanSettings
{
    /// <summary>Names and tags are unique, whatever their case.</summary>
    public static Guild Create(ServerCall call, Guild form)
    {
        var constants = call.Tables.Constants;
        // Normalised before the checks, so that length, pattern and uniqueness judge what will be
        // stored: " ab1 " becomes "AB1" with length 3.
        var guild = new Guild { Name = form.Name.Trim(), Tag = form.Tag.Trim().ToUpperInvariant() };
        Refusal.Unless(IsName(guild.Name, constants.GetGuildNameMinLength(), constants.GetGuildNameMaxLength()), "ID_ERROR_INVALID_GUILD_NAME");
        Refusal.Unless(IsName(guild.Tag, constants.GetIntConstant("guild_min_tag_size", 3), constants.GetIntConstant("guild_max_tag_size", 5)), "ID_ERROR_INVALID_GUILD_TAG");
        Refusal.Unless(!call.ClanSummaries().Any(other => call.Content.ReadsAs(other.Name, guild.Name)), "ID_ERROR_GUILD_NAME_TAKEN");
        Refusal.Unless(!call.ClanSummaries().Any(other => other.Tag.Equals(guild.Tag, StringComparison.OrdinalIgnoreCase)), "ID_ERROR_GUILD_TAG_TAKEN");
        Apply(call, form, guild);
        return guild;

        bool IsName(string text, int min, int max) => Names.IsVisible(text) && text.Length >= min && text.Length <= max && Regex.IsMatch(text, constants.GetGuildNameRegexExpression() ?? "");
    }

    /// <summary>Name and tag never change.</summary>
    public static void Apply(ServerCall call, Guild form, Guild guild)
    {
        var tables = call.Tables;
        Refusal.Unless(form.Message.Length <= tables.Constants.GetGuildDescriptionLength(), "ID_ERROR_MESSAGE_TOO_LONG");
        // All checks come before the first assignment, so a refused form leaves an existing clan
        // as it was. Both ends of each range are allowed.
        bool isValid = Enum.IsDefined(form.GuildType) && IsBanner(form)
            && (form.Region == "" || tables.GuildLocations.FindByPK(form.Region) != null)
            && form.MinCastleLevel >= 0 && form.MinCastleLevel <= tables.PlayerExperience.GetMaxLevel()
            && form.MinInfluence >= 0 && form.MinInfluence <= tables.Constants.GetIntConstant("guild_requirements_max_trophies", 5000);
        if (!isValid)
            throw Refusal.BadRequest();
        // A player's own text must not carry the mark of made-up words.
        guild.Message = MadeUpWords.Unmark(form.Message);
        guild.GuildType = form.GuildType;
        guild.Region = form.Region == "" ? tables.GuildLocations.Items[0].ID : form.Region;
        guild.MinCastleLevel = form.MinCastleLevel;
        guild.MinInfluence = form.MinInfluence;
        guild.Icon = form.Icon;
        guild.IconShape = form.IconShape;
        guild.IconColor = form.IconColor;
        guild.PrimaryColor = form.PrimaryColor;
        guild.SecondaryColor = form.SecondaryColor;
    }

    /// <summary>Compares the colours by value: the editor writes them back in its own spelling.</summary>
    public static bool HasSameBanner(Guild a, Guild b) => (a.Icon, a.IconShape) == (b.Icon, b.IconShape) && Colors(a).Select(Rgb).SequenceEqual(Colors(b).Select(Rgb));

    /// <summary>
    /// The order counts: swapping two different colours makes another banner.
    /// </summary>
    private static string[] Colors(Guild guild) => [guild.IconColor, guild.PrimaryColor, guild.SecondaryColor];

    /// <summary>
    /// Leaves out the # and any alpha digits: "#ff8800cc" and "FF8800" both give "FF8800", so a
    /// change of alpha alone is no new banner.
    /// </summary>
    private static string Rgb(string color) => string.Concat(color.TrimStart('#').Take(6)).ToUpperInvariant();

    // Other players' clients put the ids into asset paths.
    private static bool IsBanner(Guild guild) => SpriteId().IsMatch(guild.Icon) && SpriteId().IsMatch(guild.IconShape) && Colors(guild).All(HexColor().IsMatch);

    /// <summary>
    /// \z refuses a trailing line break, which $ would let through.
    /// </summary>
    [GeneratedRegex(@"^[a-z0-9_]{0,40}\z")]
    private static partial Regex SpriteId();

    [GeneratedRegex(@"^(#?[0-9A-Fa-f]{6}([0-9A-Fa-f]{2})?)?\z")]
    private static partial Regex HexColor();
}
