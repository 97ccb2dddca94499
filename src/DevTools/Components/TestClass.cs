using System.Numerics;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>One field of each kind that templates can store.</summary>
public sealed class TestClass
{
    public string myString = "";
    public SceneObject? go;
    public string go_id = "";
    public Vector3 somePosition;
    public Color color;
    public int[] myArray = [2, 43, 12];
}
