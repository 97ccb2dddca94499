using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A row with a name and its value.</summary>
public sealed class NameValueViewController : Component
{
    public Label? Name;
    public Label? Value;

    public void Init(string name, string value)
    {
        Name.SafeSetText(name);
        Value.SafeSetText(value);
    }

    public void Init(string name, int value) => Init(name, $"{value}");
}
