/*
 * Lines up widgets horizontally through a left-aligned Row layout on its own object.
 */
namespace Engine;

internal sealed class DevRow : DevGroup
{
    public DevRow(SceneObject parent) : base(parent) => Arrange<Row>(Object).Align = Align.Left;
}
