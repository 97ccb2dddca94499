/*
 * Checks that open windows can be recorded, closed and opened again with the same order, layers
 * and configs. Two windows come from one template, and a config that tracks its callback shows
 * when recording takes it away and reopening gives it back.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Boot;

public sealed class TransitionWindowsInfoTests : ModeTest
{
    [Fact]
    public void Windows_open_again_in_their_order_and_with_their_parameters()
    {
        Write("Tower.xml", "<Node class='ConfigurableWindow'/>");
        Install();
        // One template serves two paths. The opened objects bear their full path as name, which
        // tells them apart below.
        var template = Assets.Installed.Load<SceneObject>("Tower")!;
        foreach (string path in (string[])["Tower/Floor", "Tower/Shop"])
            Boot.Get<AssetManager>()!.RegisterAsset(AssetManager.AssetStorage.PERMANENT, template, $"ui_bundle/{path}.prefab");
        var config = new CallbackConfig();
        WindowsManager.Open<ConfigurableWindow>("Tower/Floor", UILayer.SCREEN)!.Configure(config);
        WindowsManager.Open("Tower/Shop", UILayer.POPUP);

        var windows = new TransitionWindowsInfo();
        // Nothing is registered under this path. The entry must survive the recording, be reported
        // as an error on reopening and not keep the other two from opening.
        windows.AddWindowInfo("Tower/Gone", UILayer.SCREEN, null);
        windows.BuildWindowsInfo();
        Assert.False(config.HasCallback);
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        Host.Frame();
        windows.OpenWindows();

        var open = WindowsManager.Instance!.OrderedConfigs;
        Assert.Equal([("Tower/Floor", UILayer.SCREEN), ("Tower/Shop", UILayer.POPUP)], open.Select(window => (window.LayerObject.Name, window.Layer)));
        // The shop was opened without a config, so it gets null back but still counts as
        // configured.
        Assert.Equal([config, null], open.Select(window => ((ConfigurableWindow)window.winController!).WinConfig));
        Assert.All(open, window => Assert.True(((ConfigurableWindow)window.winController!).IsConfigured));
        Assert.True(config.HasCallback);
        Assert.Contains(Errors, error => error.Contains("Tower/Gone"));
    }

    private sealed class CallbackConfig : WindowConfig
    {
        /// <summary>
        /// Starts as true, so that false after the recording proves that ClearCallback ran.
        /// </summary>
        public bool HasCallback { get; private set; } = true;

        public override void AssignCallback() => HasCallback = true;

        public override void ClearCallback() => HasCallback = false;
    }
}
