/*
 * Stacks widgets vertically through a Column layout on its own object.
 */
namespace Engine;

internal sealed class DevColumn : DevGroup
{
    public DevColumn(SceneObject parent) : base(parent) => Arrange<Column>(Object);
}
