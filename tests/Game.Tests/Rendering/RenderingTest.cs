/*
 * Gives rendering tests a host with the game content installed and one selector in the scene.
 * Derived tests add sets of globals with CreateSet and read the resulting shader values through
 * Global.
 */
using System.Numerics;
using Brask.Sarvik;
using Engine;

namespace Brask.Tests.Rendering;

public abstract class RenderingTest : HostTest
{
    protected RenderingTest()
    {
        GameContent.Install();
        Selector = new SceneObject("boot").Add<RenderGlobalsSelector>();
    }

    protected RenderGlobalsSelector Selector { get; }

    /// <summary>
    /// An unknown name throws, so a misspelt global can't be mistaken for an unset value.
    /// </summary>
    protected static Vector4 Global(string name) => ShaderGlobals.Find(name) ?? throw new KeyNotFoundException($"No shader global '{name}'");

    /// <summary>Adds a component whose fields are set before its hooks run, as in a template.</summary>
    protected static T Create<T>(Action<T>? setUp = null) where T : Component, new()
    {
        // Inactive until setUp has run: turning Active on is what lets the hooks start.
        var holder = new SceneObject(typeof(T).Name) { Active = false };
        var component = holder.Add<T>();
        setUp?.Invoke(component);
        holder.Active = true;
        return component;
    }

    protected static RenderGlobals CreateSet(string id, float fogStart = 10) =>
        Create<RenderGlobals>(set => (set.SelectorId, set.FogParameters.X) = (id, fogStart));
}
