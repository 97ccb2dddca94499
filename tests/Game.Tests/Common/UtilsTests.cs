/*
 * Covers helpers for finding objects in a scene, for converting volume and pitch, and for signing
 * text. The searches use a small tree: hero has the children body and arm, and weapon hangs below
 * arm. The find cache outlives a single test, so Dispose purges it before the scene goes.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Common;

public sealed class UtilsTests : HostTest
{
    private readonly SceneObject hero = new("hero");
    private readonly SceneObject weapon;

    public UtilsTests()
    {
        _ = new SceneObject("body", hero);
        weapon = new SceneObject("weapon", new SceneObject("arm", hero));
    }

    public override void Dispose()
    {
        Utils.PurgeFindCache();
        base.Dispose();
    }

    [Fact]
    public void A_remembered_object_is_found_until_it_is_gone()
    {
        Assert.Same(weapon, Find());
        // A remembered object is returned without looking at its name again; only its destruction
        // or a purge makes the search start anew.
        weapon.Name = "sword";
        Assert.Same(weapon, Find());

        weapon.DestroyNow();
        Assert.Null(Find());
        var next = new SceneObject("weapon", hero);
        Assert.Same(next, Find());

        next.Name = "axe";
        Utils.PurgeFindCache();
        Assert.Null(Find());

        SceneObject? Find() => Utils.FindSceneObject("weapon", hero, useCache: true);
    }

    [Theory]
    [InlineData("1#0", null)]
    [InlineData(" 1 ", null)]
    [InlineData("", "Invalid current transform or index path")]
    [InlineData("1#", "Invalid current transform or index path")]
    [InlineData("x#1", "Invalid index string: x")]
    [InlineData("1#7#0", "<color=orange>Invalid child index at indexPath: 7#0; Last valid transform: arm</color>")]
    public void An_index_path_leads_to_a_child_or_says_why_not(string path, string? message)
    {
        // Indexes count from zero and "#" goes one level down: "1#0" is arm, then weapon. In
        // "1#7#0" arm has no child 7, so the message gives the rest of the path from there.
        var found = Utils.GetTransformFromIndexPath(path, hero.Transform);

        Assert.Equal(message == null, found != null);
        if (message != null)
            Assert.Equal(message, Errors[^1]);
        if (path == "1#0")
            Assert.Same(weapon, found!.Object);
    }

    [Theory]
    [InlineData(0, -80)]
    [InlineData(0.1, -20)]
    [InlineData(2, 0)]
    public void Volume_is_heard_in_decibels(float gain, float decibels)
    {
        // Decibels are 20 * log10(gain), so 0.1 gives -20. The gain is first held between 0.0001
        // and 1: 0 gives -80 and 2 gives 0, and the way back returns the held value.
        Assert.Equal(decibels, Utilities.VolumeScalarToDecibels(gain), 4);
        Assert.Equal(Math.Clamp(gain, 0.0001f, 1), Utilities.VolumeDecibelsToScalar(decibels), 4);
    }

    [Fact]
    public void Twelve_semitones_are_an_octave()
    {
        Assert.Equal(2, Utilities.PitchSemitonesToScalar(12));
        // 60 semitones would be 2^5 = 32, so this shows the upper limit of 16.
        Assert.Equal(16, Utilities.PitchSemitonesToScalar(60));
        Assert.Equal(12, Utilities.PitchScalarToSemitones(2), 5);
    }

    /// <summary>
    /// The key comes first and the text second, and the result is upper-case hex; swapping the two
    /// would give another signature.
    /// </summary>
    [Fact]
    public void A_signature_matches_the_standard() => Assert.Equal(
        "750C783E6AB0B503EAA86E310A5DB738", Utilities.HMACMD5("Jefe", "what do ya want for nothing?"));
}
