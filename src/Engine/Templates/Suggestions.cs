namespace Engine;

/// <summary>Suggests similar names for error messages.</summary>
internal static class Suggestions
{
    private const int SHOWN = 3;

    /// <summary>A clause such as "; did you mean 'Spacing'?", empty when nothing resembles the name.</summary>
    public static string Hint(string name, IEnumerable<string> known)
    {
        var near = known.Distinct()
            .Select(candidate => (Name: candidate, Distance: Distance(name.ToLowerInvariant(), candidate.ToLowerInvariant())))
            .Where(candidate => candidate.Distance <= Math.Max(2, name.Length / 3))
            .OrderBy(candidate => candidate.Distance).ThenBy(candidate => candidate.Name, StringComparer.Ordinal)
            .ToList();
        var nearest = near.Where(candidate => candidate.Distance <= near[0].Distance + 1).Take(SHOWN);
        return near.Count == 0 ? "" : $"; did you mean {string.Join(" or ", nearest.Select(candidate => $"'{candidate.Name}'"))}?";
    }

    /// <summary>As <see cref="Hint"/>, but names all when nothing resembles the name: for short lists.</summary>
    public static string HintOrAll(string name, IReadOnlyCollection<string> known)
    {
        string hint = Hint(name, known);
        return hint.Length > 0 || known.Count == 0 ? hint : $"; there are {string.Join(", ", known)}";
    }

    /// <summary>The edit distance between two words.</summary>
    private static int Distance(string from, string to)
    {
        var row = Enumerable.Range(0, to.Length + 1).ToArray();
        for (int i = 1; i <= from.Length; i++)
        {
            int diagonal = row[0];
            row[0] = i;
            for (int j = 1; j <= to.Length; j++)
            {
                int changed = diagonal + (from[i - 1] == to[j - 1] ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(changed, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
