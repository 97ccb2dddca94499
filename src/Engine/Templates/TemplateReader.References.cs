/*
 * Attributes that point at other objects become actions in references, which Read runs after the
 * tree is built and before Wire.
 */
namespace Engine;

// Fields that refer to other objects of the tree. They are set after all objects exist.
internal sealed partial class TemplateReader
{
    private readonly HashSet<(object Owner, string Field)> givenByPath = [];

    /// <summary>
    /// A list or array is judged by its item type, so a list of components counts too.
    /// </summary>
    private static bool LeadsToTree(StoredMember member, string attribute) =>
        attribute.Contains('.')
        || member.Type.IsAssignableTo(typeof(ISignal))
        || FieldCandidates.IsInTree(Values.ItemType(member.Type) ?? member.Type);

    private void SetLater(Component component, StoredMember member, SetAttribute setting)
    {
        if (member.Type.IsAssignableTo(typeof(ISignal)))
        {
            references.Add(() => EventReader.Bind(component, member, setting, root));
            return;
        }
        // Noted at once, not inside the action, so Fill leaves the field alone even when setting
        // it fails.
        givenByPath.Add((component, setting.Name));
        references.Add(() =>
        {
            try
            {
                MemberPath.Set(component, setting.Name, setting.Value, new(setting.File, component.Object, root));
            }
            catch (FormatException e)
            {
                setting.Report(e.Message);
            }
        });
    }
}
