/*
 * Reads "knight:20:2:3" as level 20, 2 stars and rarity 3; a missing or malformed number throws,
 * and parts after the fourth are ignored.
 */
using System.Globalization;

namespace Brask.Server;

/// <summary>A prepared hero, which content/server writes as "id:level:stars:rarity".</summary>
internal sealed record HeroTemplate(string Id, int Level, int Stars, int Rarity)
{
    public static HeroTemplate Parse(string text)
    {
        string[] parts = text.Split(':');
        return new(parts[0], ParseNumber(1), ParseNumber(2), ParseNumber(3));

        int ParseNumber(int index) => int.Parse(parts[index], CultureInfo.InvariantCulture);
    }
}
