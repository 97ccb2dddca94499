/*
 * Checks the camera effects that a RenderProfile switches on. A test creates a set of render
 * globals, applies a profile to the camera and lets some frames pass, because effects and
 * reflections are brought up to date while frames run. Results are read from the camera's
 * controllers, from shader globals and from the recorded errors.
 */
using Brask.Sarvik;
using Engine;
using static Brask.PostEffectsController;

namespace Brask.Tests.Rendering;

public sealed class PostEffectsTests : RenderingTest
{
    /// <summary>
    /// The constructor adds the effects to this camera, so it must exist by then; field
    /// initializers ensure that.
    /// </summary>
    private readonly Camera camera = Create<Camera>(camera => (camera.Object.Tag, camera.Transform.LocalPosition) = ("MainCamera", new(0, 5, 0)));

    public PostEffectsTests() => RenderCameraEffects.AddTo(camera);

    [Theory]
    [InlineData(false, "High", true, null)]
    [InlineData(true, "Off", true, Pass.Vignette)]
    [InlineData(true, "Low", false, Pass.Bloom)]
    [InlineData(true, "Low", true, Pass.DepthOfField)]
    public void Each_effect_needs_the_cheaper_ones(bool vignette, string bloom, bool distortion, Pass? pass)
    {
        // Depth of field has to be wanted by the set and allowed by the profile. Both are on in
        // each case, so the result depends only on the cheaper effects: without vignette nothing
        // runs at all, and without distortion the chain ends at bloom.
        CreateSet("room").wantDOF = true;
        new RenderProfile { postfx_vignette = vignette, postfx_bloom = bloom, postfx_distortion = distortion, postfx_dof = true }.SetupCamera(camera);

        Frame(2);

        Assert.Equal(pass, camera.Get<PostEffectsController>()!.FinalPass);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Reflections_leave_the_shadows_as_they_were_and_give_their_texture_back(bool shadows)
    {
        var set = CreateSet("ford");
        set.wantPlanar = true;
        new RenderProfile { postfx_planar_reflections = true, postfx_shadows_dynamic = shadows }.SetupCamera(camera);
        var reflection = camera.Get<PlanarReflectionController>()!;

        Frame(3);
        // The shadows keyword must match the profile again after the reflection has been drawn,
        // whether shadows were on or off.
        Assert.Equal((640, shadows ? 1 : 0), (reflection.reflectionTexture?.Width, Global(RenderProfile.ShadowsKeyword).X));

        // Withdrawing the wish must both free the texture and clear the shader switch.
        set.wantPlanar = false;
        Frame(2);
        Assert.Equal((null, 0), (reflection.reflectionTexture, Global("PLANAR_REFLECTION_ON").X));
    }

    [Fact]
    public void A_copy_request_is_served_once_even_without_a_target()
    {
        // A null target reports an error. Three frames with a single error show that the request
        // is dropped after the first attempt.
        camera.Object.Add<BlurCameraProvider>().CopyToRenderTexture(null);

        Frame(3);

        Assert.Contains("externalRenderTexture == null", Assert.Single(Errors));
    }

    /// <summary>
    /// A named processor gives Ultra even with 256 megabytes. Up to and including 512 the result is
    /// Lowest despite the A12, while 513 lets the A8 reach Highest.
    /// </summary>
    [Theory]
    [InlineData("Desktop CPU", "", 256, "Ultra")]
    [InlineData("", "Apple A12", 512, "Lowest")]
    [InlineData("", "Apple A8", 513, "Highest")]
    [InlineData("", "Apple A7", 2048, "Medium")]
    [InlineData("", "Apple GPU", 2049, "High")]
    public void Without_the_server_the_profile_is_guessed_from_the_hardware(string processor, string gpu, int megabytes, string preset) =>
        Assert.Equal(preset + " (Local)", new RenderProfile().BestGuess(processor, gpu, megabytes)._id);
}
