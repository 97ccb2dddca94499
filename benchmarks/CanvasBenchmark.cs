using System.Diagnostics;
using System.Numerics;
using Engine;

namespace Brask.Benchmarks;

public static class CanvasBenchmark
{
    /// <summary>The same screen frame after frame, as most are.</summary>
    [Measure]
    public static string UnchangedCanvasOf300Elements()
    {
        using var host = Open(out var canvas);
        Fill(canvas, cells: 60);
        Settle(host);
        return Benchmark.Steps(2000, () => host.Frame());
    }

    /// <summary>One element of many moves: all that stands in the canvas is drawn anew.</summary>
    [Measure]
    public static string MovingOneOf300Elements()
    {
        using var host = Open(out var canvas);
        var list = Fill(canvas, cells: 60);
        Settle(host);
        var moved = list.Child(30).Rect!;
        return Benchmark.Steps(2000, () =>
        {
            moved.LocalScale = new(Vector2.One * (1 + MathF.Sin(Clock.Frame) * 0.1f), 1);
            host.Frame();
        });
    }

    /// <summary>A list of 500 real cells, flung from its top to its foot.</summary>
    [Measure]
    public static string FlungListOf500Cells()
    {
        using var host = Open(out var canvas);
        var view = Rect("View", canvas.Object, new(400, 600));
        view.Add<ClipRect>();
        var area = view.Add<ScrollArea>();
        area.Content = Fill(canvas, cells: 500).Rect;
        area.Content!.Object.SetParent(view);
        area.Horizontal = false;
        Settle(host);
        // Once for the texts, which are drawn when they first come into view, and for the compiler.
        Fling(host, area);
        return Fling(host, area);
    }

    /// <summary>Moves the content from its top to its foot in some three seconds.</summary>
    internal static string Fling(EngineHost host, ScrollArea area)
    {
        var times = new List<double>(1000);
        (area.Normalized, area.Deceleration) = (new(0, 1), 1);
        area.Velocity = area.Horizontal ? new(-area.Content!.Size.X / 3, 0) : new(0, area.Content!.Size.Y / 3);
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        while (area.Horizontal ? area.Normalized.X < 1 : area.Normalized.Y > 0)
        {
            long start = Stopwatch.GetTimestamp();
            host.Frame();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMicroseconds);
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        times.Sort();
        return $"{times.Average(),10:F1} µs   p99 {times[(int)(times.Count * 0.99)],10:F1} µs   {(double)bytes / times.Count,8:F0} bytes";
    }

    private static EngineHost Open(out Canvas canvas)
    {
        var host = EngineHost.Headless();
        Assets.Install(Path.Combine(Repository.Root, "content"));
        canvas = new SceneObject("Canvas", rect: true).Add<Canvas>();
        canvas.Object.Add<HitTester>();
        return host;
    }

    // Texts, pictures and compiled code come within the first frames.
    private static void Settle(EngineHost host)
    {
        for (int i = 0; i < 200; i++)
            host.Frame();
    }

    /// <summary>A column of rows, each a plate with an icon, a second icon and two texts.</summary>
    private static SceneObject Fill(Canvas canvas, int cells)
    {
        var list = Rect("List", canvas.Object, new(400, 0));
        list.Rect!.AnchorMin = list.Rect.AnchorMax = list.Rect.Pivot = new(0, 1);
        list.Add<Column>().Spacing = 4;
        list.Add<SizeFitter>().Height = FitMode.Preferred;
        for (int i = 0; i < cells; i++)
        {
            var cell = Rect("Cell", list, new(400, 60));
            Picture(cell, "kit/plate-row").Kind = ImageKind.Sliced;
            Picture(Rect("Icon", cell, new(40, 40), -170), "icons/stat-might");
            Picture(Rect("Check", cell, new(24, 24), 170), "icons/check");
            Words(Rect("Name", cell, new(200, 24)), $"Hero number {i}");
            Words(Rect("Might", cell, new(60, 24), 120), $"{i * 37 % 9000}");
        }
        return list;
    }

    private static SceneObject Rect(string name, SceneObject parent, Vector2 size, float x = 0)
    {
        var made = new SceneObject(name, parent);
        (made.Rect!.SizeDelta, made.Rect.Position) = (size, new(x, 0));
        return made;
    }

    private static Image Picture(SceneObject owner, string sprite)
    {
        var image = owner.Add<Image>();
        image.Sprite = Assets.Load<Sprite>(sprite);
        return image;
    }

    private static void Words(SceneObject owner, string text) => owner.Add<Label>().Text = text;
}
