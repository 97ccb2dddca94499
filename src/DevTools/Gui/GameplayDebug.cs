/*
 * Finds marked properties by reflection and draws each as a row of three cells. The values are
 * read again at every call, so the rows show the object's present state, and the getters of marked
 * properties run each time.
 */
using System.Reflection;
using Brask.Sarvik.DevTools;

namespace Brask.Gameplay;

/// <summary>Marks the properties that <see cref="DrawGameplayDebugProperties"/> lists.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class GameplayDebug(Type variableType) : Attribute
{
    public sealed record GameplayDebugItem(string Name, object? Value, Type VariableType)
    {
        public void DrawItem(float width, float height)
        {
            DebugGUI.H();
            // Buttons serve as framed cells here, and their clicks are ignored.
            foreach (string cell in (string[])[Name, Value?.ToString() ?? "null", VariableType.Name])
                DebugGUI.Button(cell, width, height);
            DebugGUI.XH();
        }
    }

    /// <summary>
    /// This is the type named in the attribute, not the run-time type of the value, so it is known
    /// even for null.
    /// </summary>
    public Type GetVariableType() => variableType;

    /// <summary>A row for each marked property: name, value and type.</summary>
    public static void DrawGameplayDebugProperties(object item, float width, float height)
    {
        // GetProperties without flags returns public properties only, so a mark on a private one
        // has no effect.
        foreach (var property in item.GetType().GetProperties())
            if (property.GetCustomAttribute<GameplayDebug>() is { } mark)
                new GameplayDebugItem(property.Name, property.GetValue(item), mark.GetVariableType()).DrawItem(width, height);
    }
}
