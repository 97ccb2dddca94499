using Brask.Sarvik.UI;

namespace Brask.Tests.UI;

public sealed class TemplatePointerTests : UITest
{
    [Fact]
    public void A_copy_finds_its_template_until_it_gets_another_id()
    {
        var copy = UIPrefabsManager.Load<TemplatePointer>("Tests/Pointer")!;
        var template = copy.GetTemplate()!;
        Assert.NotSame(copy.Object, template);
        Assert.True(copy.Is(template.Get<TemplatePointer>()));

        var renamed = UIPrefabsManager.Load<TemplatePointer>("Tests/Pointer")!;
        renamed.GenerateGUID();
        Assert.Null(renamed.GetTemplate());
    }
}
