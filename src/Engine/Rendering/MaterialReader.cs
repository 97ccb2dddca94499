/*
 * Turns the root element of an XML file into a Material. Read settles the shader first, because
 * Set looks up each remaining attribute among that shader's inputs and parses the text by the
 * input's kind. A FormatException from one attribute is reported at that attribute, and the others
 * are still applied.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads <c>&lt;Material Shader="shaders/frost" Queue="1" amount="0.5"/&gt;</c>. All other attributes are uniforms of the
/// shader, which defaults to that of figures.
/// </summary>
internal static class MaterialReader
{
    public static Material Read(XmlFile file)
    {
        var scope = new Scope(file);
        // This is outside the try below, so a bad shader ends the whole read instead of being
        // reported for its attribute.
        var shader = file.Root.Attribute("Shader") is { } named
            ? (Shader?)Values.Read(named.Value, typeof(Shader), scope) ?? throw new FormatException("The material's shader is empty")
            : Material.Figure.Shader;
        var material = new Material(file.Asset.Id, shader);
        foreach (var attribute in file.Root.Attributes())
        {
            try
            {
                // Queue and Shader are reserved names: they are never passed on as uniforms.
                if (attribute.Name.LocalName == "Queue")
                    material.Queue = (int)Values.Read(attribute.Value, typeof(int), scope)!;
                else if (attribute.Name.LocalName != "Shader")
                    Set(material, attribute, scope);
            }
            catch (FormatException e)
            {
                file.Report(attribute, e.Message);
            }
        }
        return material;
    }

    private static void Set(Material material, XAttribute attribute, Scope scope)
    {
        string name = attribute.Name.LocalName, text = attribute.Value;
        var inputs = material.Shader.Inputs;
        // The name must match exactly, including case. The exception is caught in Read, which
        // reports it with the hint.
        var input = inputs.Find(input => input.Name.ToString() == name)
            ?? throw new FormatException($"The shader '{material.Shader.Name}' has no value '{name}'{Suggestions.Hint(name, inputs.Select(input => input.Name.ToString()))}");
        switch (input.Kind)
        {
            case ShaderInputKind.Number: material.Set(name, Values.Number(text)); break;
            case ShaderInputKind.Vector2: material.Set(name, Values.ToVector2(Values.Numbers(text, 2))); break;
            case ShaderInputKind.Keyword: material.Set(name, Values.Bool(text)); break;
            case ShaderInputKind.Texture: material.Set(name, (Texture?)Values.Read(text, typeof(Texture), scope)); break;
            // This case must stay above the next two, since it takes vectors written as a palette
            // name. Text starting with a digit or a minus, such as "0.5" or "-1", falls through to
            // be read as numbers.
            case ShaderInputKind.Vector3 or ShaderInputKind.Vector4 when !char.IsDigit(text[0]) && text[0] != '-': material.Set(name, Palette.Read(text)); break;
            case ShaderInputKind.Vector3: material.Set(name, Values.ToVector3(Values.Numbers(text, 3))); break;
            case ShaderInputKind.Vector4: material.Set(name, (Vector4)Values.Read(text, typeof(Vector4), scope)!); break;
            default: throw new FormatException($"'{name}' can only be set by code");
        }
    }
}
