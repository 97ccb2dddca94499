namespace Brask.Server;

internal static class RandomPicks
{
    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <returns>An index, each as likely as its share of all weights.</returns>
    public static int PickWeighted(this Random random, IReadOnlyList<double> weights)
    {
        double roll = random.NextDouble() * weights.Sum();
        int index = 0;
        while (index < weights.Count - 1 && roll >= weights[index])
            roll -= weights[index++];
        return index;
    }
}
