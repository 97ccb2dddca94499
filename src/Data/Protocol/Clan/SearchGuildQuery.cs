/*
 * Holds the criteria of a clan search. They are nullable so that an unset limit differs from a
 * limit of 0, and the attribute on the class keeps their nulls in the JSON even where the
 * serializer's settings would drop them.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>A criterion that is not set travels as null.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Include)]
public sealed class SearchGuildQuery
{
    public string? Name { get; set; }

    public string? Region { get; set; }

    public string? Tag { get; set; }

    public int? MinMembers { get; set; }

    public int? MaxMembers { get; set; }

    public GuildTypes? GuildType { get; set; }

    public int? MinCastleLevel { get; set; }

    public int? MinInfluence { get; set; }
}
