/*
 * Checks interface effects and their neighbours: the scene camera under popups, greyed-out images
 * and the dynamic atlas. Effects start at a UIFXController, while UIFXManager knows whether they
 * loop or are finished. Effects drawn to a texture go through groups that controllers with the
 * same effect and size share. Film sets up such a controller. The constructor loads the effect
 * bundle first, since the effects are played from it.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Widgets;

public sealed class UIEffectTests : UITest
{
    private const string LOOP = "ec_ui_shine";

    public UIEffectTests() => AssetManager.Instance!.LoadBundleSync("fx_bundle");

    [Fact]
    public void A_looping_effect_lifts_its_occluders_and_rests_under_a_popup()
    {
        var screen = Open<WindowController>("Tests/Effects");
        var effect = screen.GetInChildren<UIFXController>()!;
        effect.ECString = LOOP;
        effect.PlayEC();
        Frame(2);
        Assert.NotNull(screen.GetInChildren<Particles>());
        // While the effect plays, its occluders get canvases of their own with rising sort orders,
        // so that they are drawn above it.
        Assert.Equal([5, 6], effect.OccludingObjects.Select(occluder => occluder.Get<Canvas>()!.SortOrder));

        var popup = Open<WindowController>(Const.OUT_OF_ENERGY_POPUP_PREFAB, UILayer.POPUP);
        // Opening the popup stops the effect at once: the particles are gone, not just hidden, and
        // the occluder loses its canvas.
        Assert.True(UIFXManager.Instance!.IsECFinished(effect));
        Assert.Null(screen.GetInChildren<Particles>(inactive: true));
        Assert.Null(effect.OccludingObjects[0].Get<Canvas>());

        popup.Close();
        Until(() => UIFXManager.Instance.IsECLooping(effect));

        // The same when the popup goes during a fade.
        popup = Open<WindowController>(Const.OUT_OF_ENERGY_POPUP_PREFAB, UILayer.POPUP);
        WindowsManager.FadeOut(null);
        popup.Close();
        Frame(90);
        // The popup has long gone after 90 frames, but the effect must wait until the screen is
        // faded in again.
        Assert.False(UIFXManager.Instance.IsECLooping(effect));
        WindowsManager.FadeIn(null);
        Until(() => UIFXManager.Instance.IsECLooping(effect));
    }

    [Fact]
    public void Controllers_share_a_render_group_until_the_last_one_stops()
    {
        UIFXController first = Film(LOOP, 64), second = Film(LOOP, 64), larger = Film(LOOP, 128);
        // Same effect and same size share one texture; another size needs its own.
        Assert.Same(first.RawImage!.Texture, second.RawImage!.Texture);
        Assert.NotSame(first.RawImage.Texture, larger.RawImage!.Texture);

        first.StopEC();
        // The second controller still uses the shared group, so both groups keep their places.
        // When it stops too, a frame passes before the group is gone, and 100 is free again
        // although the larger group remains.
        Assert.Equal(300, UIFXManager.Instance!.GetAvailableYPosition());
        second.StopEC();
        Frame();
        Assert.Equal(100, UIFXManager.Instance.GetAvailableYPosition());
        Assert.Single(Scenes.All<UIFXGroup>());
    }

    /// <summary>
    /// A missing effect logs an error but still completes, so a caller waiting for the callback
    /// goes on.
    /// </summary>
    [Theory]
    [InlineData("ec_dodge", false)]
    [InlineData("ec_missing", true)]
    public void An_effect_completes_once_and_leaves_no_group(string id, bool fails)
    {
        int completions = 0;
        Film(id, 64, () => completions++);
        Until(() => completions > 0);
        // Further frames would reveal a second completion and give the group time to go.
        Frame(3);
        Assert.Equal(1, completions);
        Assert.Empty(Scenes.All<UIFXGroup>());
        Assert.Equal(fails, Errors.Count > 0);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(60)]
    public void The_scene_camera_rests_only_while_a_popup_is_open(int framesOpen)
    {
        var camera = new SceneObject("Scene").Add<Camera>();
        var popup = WindowsManager.Open<WindowController>(Const.OUT_OF_ENERGY_POPUP_PREFAB, UILayer.POPUP)!;
        Frame(framesOpen);
        // After 0 or 5 frames the popup is still coming and the camera runs; at 60 it is off.
        // Closing at any of these moments must bring the camera back and leave no RawImage behind.
        Assert.Equal(framesOpen < 60, camera.Enabled);

        popup.Close();
        Frame(90);
        Assert.True(camera.Enabled);
        Assert.Empty(Scenes.All<RawImage>());
    }

    [Fact]
    public void Images_that_arrive_later_are_greyed_out_too()
    {
        var controller = new SceneObject("Card", rect: true).Add<UIMaterialController>();
        controller.desaturation = 0.5f;
        Frame(2);
        // The image joins after the controller has already applied its value, so the connector has
        // to bring it in.
        var late = new SceneObject("Late", controller.Object).Add<Image>();
        late.Object.Add<UIMaterialConnector>();
        Frame(2);
        Assert.NotNull(late.SharedMaterial);

        controller.desaturation = 0;
        Frame();
        // At 0 the material is taken away entirely, not kept with a neutral value.
        Assert.Null(late.SharedMaterial);
    }

    [Fact]
    public void An_atlas_takes_simple_images_once_and_can_be_rebuilt()
    {
        var root = new SceneObject("Root", rect: true);
        Image Add(string sprite, ImageKind kind = ImageKind.Simple)
        {
            var image = new SceneObject("Image", root).Add<Image>();
            (image.Sprite, image.Kind) = (Engine.Assets.Load<Sprite>(sprite), kind);
            return image;
        }
        Image check = Add("icons/check"), twin = Add("icons/check"), close = Add("icons/close"), sliced = Add("kit/panel", ImageKind.Sliced);
        // The sprites are remembered before the atlas replaces them, for the comparisons at the
        // end.
        var (plain, panel) = (check.Sprite!, sliced.Sprite);

        var atlas = new DynamicAtlasManager();
        // The second round harvests images that already carry atlas sprites. The atlas must come
        // out at the same size, which needs the saved originals.
        for (int round = 0; round < 2; round++)
        {
            atlas.Init("icons", 130);
            atlas.HarvestImagesFromObject(root, saveOriginals: true);
            atlas.CreateAtlas();
            atlas.ReplaceImageSpritesInObject(root);
            Assert.Equal((130, 64), (atlas.atlasTexture!.Width, atlas.atlasTexture.Height));
        }
        Assert.All([check, twin, close], image => Assert.Equal(plain.Size, image.Sprite!.Size));
        Assert.NotSame(plain, check.Sprite);
        // Sliced images are passed over and keep their sprite.
        Assert.Same(panel, sliced.Sprite);

        var sprites = Boot.Add<QuannSpriteManager>();
        sprites.RequestAtlas("icons", _ => { });
        // The sprite manager still hands out the sprite from before the replacement.
        Assert.Same(plain, sprites.GetSprite("check"));
    }

    private static UIFXController Film(string id, int size, Action? onComplete = null)
    {
        var controller = new SceneObject("Effect", rect: true).Add<UIFXController>();
        (controller.ECString, controller.IsRenderTexture, controller.TextureResolution) = (id, true, new(size));
        // The callback is registered before playing, so a completion during PlayEC is heard too.
        controller.RegisterCallback(onComplete);
        controller.PlayEC();
        return controller;
    }
}
