/*
 * Answers calls to the editor's controls without drawing: the toggle hands back its input, buttons
 * and lists report nothing, and the dropdowns return a constant.
 */
using Engine;

namespace Brask.Pellam;

// Controls that only the authoring editor draws. In the game they change nothing.
public static partial class GUIUtils
{
    public static bool CloseButton(bool useConfirmation) => false;

    public static bool EditorDrawToggle(string label, bool v, Align alignment) => v;

    public static void SaveButton(object target, string text)
    {
    }

    /// <summary>
    /// Fills in the defaults and forwards to the longer overload, which neither touches the list
    /// nor calls create.
    /// </summary>
    public static bool DrawItemList<T>(List<T> list, string titleLabel, string addItemLabel, Func<T> create) =>
        DrawItemList(list, titleLabel, addItemLabel, "Empty", reorder: false, create);

    public static bool DrawItemList<T>(List<T> list, string titleLabel, string addItemLabel, string emptyListLabel, bool reorder, Func<T> create) => false;

    /// <summary>
    /// Returns 0 for whatever index comes in, unlike EditorDrawToggle, which echoes its value.
    /// </summary>
    public static int DropdownClassConstStrings<T>(int index, string label) => 0;

    public static int DropdownSubclasses<T>(int index, string label) => 0;

    public static string DropdownClassConstStringsReturnString(Type type, string value, string label) => "";

    public static string DropdownClassConstStringsReturnString<T>(string value, string label) => "";
}
