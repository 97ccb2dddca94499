using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Content;

/// <summary>The compiler of the content: a wrong name in a template would only be missed when somebody sees the screen.</summary>
public class ContentTests
{
    [Fact]
    public void All_content_fits_together()
    {
        using var host = EngineHost.Headless();
        SampleContent.Install();
        string content = Assets.FindContentFolder()!;
        string bundles = Path.Combine(content, Assets.BUNDLE_FOLDER);

        Assert.Empty(ContentCheck.Run(
            content,
            Directory.EnumerateDirectories(bundles, "*_bundle", SearchOption.AllDirectories)));
    }
}
