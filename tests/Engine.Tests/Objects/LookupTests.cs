/*
 * Checks how objects and components are found by name, path, tag and type, and how the list of
 * children behaves when changed during a loop. The constructor builds one tree for the tests: hub
 * holds an inactive left and an active right, each with an "icon" that carries a Recorder. Since
 * left comes first, a search that failed to skip inactive branches would return the wrong icon.
 */
namespace Engine.Tests.Objects;

public sealed class LookupTests : HeadlessTest
{
    private readonly SceneObject hub = new("hub");
    private readonly SceneObject left, right, icon;

    public LookupTests()
    {
        left = new SceneObject("left", hub) { Active = false };
        right = new SceneObject("right", hub) { Tag = "side" };
        new SceneObject("icon", left).Add<Recorder>();
        icon = new SceneObject("icon", right);
        icon.Add<Recorder>();
    }

    /// <summary>
    /// A plain path may begin at any depth, whereas a leading slash ties it to a root, which is why
    /// "/right" finds nothing.
    /// </summary>
    [Theory]
    [InlineData("icon", "hub/right/icon")]
    [InlineData("right/icon", "hub/right/icon")]
    [InlineData("/hub/right", "hub/right")]
    [InlineData("/right", null)]
    [InlineData("left", null)]
    [InlineData("hub/left/icon", null)]
    public void Objects_are_found_by_name_or_path_while_active(string path, string? found) =>
        Assert.Equal(found, Scenes.Find(path)?.Path);

    [Fact]
    public void Components_are_found_depth_first()
    {
        Assert.Same(icon, hub.GetInChildren<Recorder>()!.Object);
        Assert.Equal("hub/left/icon", hub.GetInChildren<Component>(inactive: true)!.Object.Path);
        Assert.Same(icon, hub.FindDescendant("icon"));
        Assert.Same(right, Scenes.FindByTag("side"));
        Assert.Single(Scenes.All<Recorder>());
        Assert.Equal(2, Scenes.All<Recorder>(inactive: true).Count);
        // A relative path climbs from icon to right to hub and then goes down; unlike the searches
        // above, it also reaches an inactive object.
        Assert.Same(left, icon.Child("../../left"));

        var above = hub.GetOrAdd<Acting>();
        Assert.Same(above, icon.GetInParents<Acting>());
        Assert.Same(above, hub.GetOrAdd<Acting>());
    }

    [Fact]
    public void The_order_of_siblings_can_change_while_they_are_iterated()
    {
        var seen = new List<string>();
        // The loop runs over the children as they were at its start. Moving left changes nothing
        // and adds "more"; moving right to the front gives right, left, more, and then the second
        // "more" follows.
        foreach (var child in hub.Children)
        {
            seen.Add(child.Name);
            child.SiblingIndex = 0;
            new SceneObject("more", hub);
        }
        Assert.Equal(["left", "right"], seen);
        Assert.Equal(["right", "left", "more", "more"], hub.Children.Select(child => child.Name));
    }
}
