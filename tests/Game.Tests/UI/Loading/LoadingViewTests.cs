using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Loading;

public sealed class LoadingViewTests : UITest
{
    [Fact]
    public void Every_view_opens_and_blocks_only_when_it_is_to()
    {
        foreach (var type in Enum.GetValues<LoadingViewType>())
        {
            WindowsManager.ShowLoading(type, blockInput: true);
            Frame(2);
            Assert.True(IsBlocked(), $"{type} lets presses through");
            WindowsManager.ShowLoading(type, blockInput: false);
            Assert.False(IsBlocked(), $"{type} blocks presses");
            WindowsManager.HideLoading(type);
            Frame();
        }
        Assert.Empty(WindowsManager.Instance!.OrderedConfigs);
    }

    [Fact]
    public void A_view_hides_the_others_and_the_first_of_them_comes_back()
    {
        foreach (var type in new[] { LoadingViewType.MODE_CHANGE, LoadingViewType.UI, LoadingViewType.SERVER, LoadingViewType.SERVER })
            WindowsManager.ShowLoading(type, blockInput: true);
        Assert.Equal(["ModeChange", "ServerLoadingView"], Visible());
        WindowsManager.HideLoading(LoadingViewType.SERVER);
        Frame();
        Assert.Equal(["ModeChange", "UILoadingView"], Visible());
        WindowsManager.HideAllLoading();
        Frame();
        Assert.Empty(Visible());
    }

    [Fact]
    public void A_sign_of_a_slow_connection_lets_no_press_through_while_something_is_being_done()
    {
        using (WindowsManager.HoldLoading(LoadingViewType.UI))
        {
            WindowsManager.ShowLoading(LoadingViewType.SERVER, blockInput: false);
            Frame(2);
            Assert.True(IsBlocked());
        }
        Frame(2);
        Assert.False(IsBlocked());
    }

    [Fact]
    public void The_back_key_waits_until_no_view_is_left()
    {
        WindowsManager.ShowLoading(LoadingViewType.UI, blockInput: true);
        WindowsManager.ShowLoading(LoadingViewType.SERVER, blockInput: true);
        WindowsManager.HideLoading(LoadingViewType.SERVER);
        Assert.Equal(0, BackPresses());
        WindowsManager.HideLoading(LoadingViewType.UI);
        Assert.Equal(1, BackPresses());
    }

    [Fact]
    public void There_is_something_to_read_on_the_way_into_a_battle()
    {
        var gamedata = new GamedataWrapper
        {
            Constants = new()
            {
                PK = "id",
                Items = [new() { ID = "show_tips_on_loading_screen", Value = "true" }, new() { ID = "button_drag_threshold", Value = "0.03" }],
            },
            TooltipData = new() { Items = [new() { Id = "ID_RETURN" }] },
        };
        var provider = new FixedGamedata(gamedata);
        ServiceLocator.Register<IGamedataProvider>(provider);
        WindowsManager.ShowLoading(LoadingViewType.COMBAT_MODE, blockInput: true);
        ServiceLocator.Unregister<IGamedataProvider>(provider);
        Assert.Contains("Back", Scenes.All<Label>().Select(label => label.Text));
    }

    private static bool IsBlocked()
    {
        var hits = new List<Graphic>();
        Pointer.HitsAt(Screen.Size / 2, hits);
        return hits.Count > 0;
    }

    private static IEnumerable<string> Visible() => WindowsManager.Instance!.OrderedConfigs
        .Where(config => config.LayerObject.ActiveInTree)
        .Select(config => config.LayerObject.Name.Replace("(Clone)", ""));

    private sealed class FixedGamedata(GamedataWrapper gamedata) : IGamedataProvider
    {
        public GamedataWrapper? Gamedata => gamedata;

        public bool Initialized => true;

        public void DownloadGamedata(Action? onComplete) => onComplete?.Invoke();
    }
}
