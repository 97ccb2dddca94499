using System.Text;
using Engine;

namespace Brask.Pellam;

/// <summary>Finds and changes scene objects, and a few things more.</summary>
public static partial class Utils
{
    /// <summary>Adds the component when the object has none yet.</summary>
    public static void RegisterComponent<T>(SceneObject target) where T : Component, new() => target.GetOrAdd<T>();

    /// <summary>Sets the layer of the object and of everything below it.</summary>
    public static void SetLayerRecursive(SceneObject? target, int layer)
    {
        if (target == null)
            return;
        target.Layer = layer;
        foreach (var child in target.Children)
            SetLayerRecursive(child, layer);
    }

    public static void SetLayer(Transform transform, int layer, bool includeChildren)
    {
        if (includeChildren)
            SetLayerRecursive(transform.Object, layer);
        else
            transform.Object.Layer = layer;
    }

    public static void ToggleActiveRecursively(Transform transform, bool state)
    {
        transform.Object.Active = state;
        foreach (var child in transform.Object.Children)
            ToggleActiveRecursively(child.Transform, state);
    }

    /// <summary>Scales the developer GUI's font to the window. Call it first in every frame.</summary>
    public static void DebugFontUpdate() => DevGui.FontSize = (int)(Screen.Width / 1024f * 20);

    /// <returns>The device's description of its system, up to the first " / ".</returns>
    public static string GetOperatingSystem() => Device.Current.System.Split(" / ")[0];

    /// <summary>Whole seconds since 1970-01-01 UTC.</summary>
    public static double ConvertToUnixTimestamp(DateTime date) =>
        Math.Floor((date.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds);

    /// <summary>Reads a string prefixed with its length in bytes.</summary>
    /// <exception cref="EndOfStreamException">It is shorter than that.</exception>
    public static string ReadCustomString(BinaryReader reader)
    {
        int length = checked((int)reader.ReadUInt32());
        byte[] text = reader.ReadBytes(length);
        return text.Length == length ? Encoding.UTF8.GetString(text) : throw new EndOfStreamException($"{length - text.Length} of {length} bytes are missing");
    }

    /// <exception cref="EndOfStreamException">The source is shorter than that.</exception>
    public static void CopyToStream(Stream src, Stream dst, byte[] buffer, int numBytes)
    {
        for (int left = numBytes; left > 0;)
        {
            int count = src.Read(buffer, 0, Math.Min(buffer.Length, left));
            if (count == 0)
                throw new EndOfStreamException($"{left} of {numBytes} bytes are missing");
            dst.Write(buffer, 0, count);
            left -= count;
        }
    }
}
