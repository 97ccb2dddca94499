/*
 * Checks how EnhancementPreview turns a share into a percentage and experience into the fill of a
 * bar.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.UI;

namespace Brask.Tests.UI;

public sealed class EnhancementPreviewTests
{
    private static readonly EvolutionData stage = new() { MaxLevel = 3, XpPerLevel = [100, 400, 0] };

    [Theory]
    [InlineData(0.9675f, 97)]
    [InlineData(0.125f, 12)]
    [InlineData(0.375f, 38)]
    [InlineData(1.5f, 150)]
    public void Percents_are_rounded_to_the_nearest_and_halves_to_the_even(float part, int percent) => Assert.Equal(percent, EnhancementPreview.ToPercent(part));

    /// <summary>
    /// At level 2 the bar stands at 100 of 400; level 3 needs 0 and counts as full.
    /// </summary>
    [Theory]
    [InlineData(2, 100, 0.25f)]
    [InlineData(3, 0, 1)]
    public void A_bar_is_full_at_the_highest_level(int level, int xp, float progress) =>
        Assert.Equal(progress, EnhancementPreview.GetProgress(stage, level, xp));
}
