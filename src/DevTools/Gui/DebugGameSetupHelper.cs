/*
 * Computes layout lengths from the current screen size at each access, so they follow a change of
 * resolution as long as callers don't store them. The digits in a name are the divisor: at 1920 by
 * 1080, X4 is 480 and Y36 is 30.
 */
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Fractions of the screen's width (X) and height (Y), in pixels: <see cref="X4"/> is a quarter of the width.</summary>
public static class DebugGameSetupHelper
{
    /// <summary>
    /// The division is in floating point, so results are not rounded: X7 of 1920 is about 274.29.
    /// </summary>
    public static float X => Screen.Size.X;
    public static float X2 => X / 2;
    public static float X3 => X / 3;
    public static float X4 => X / 4;
    public static float X5 => X / 5;
    public static float X6 => X / 6;
    public static float X7 => X / 7;
    public static float X8 => X / 8;
    public static float X10 => X / 10;
    public static float X12 => X / 12;
    public static float X15 => X / 15;
    public static float X16 => X / 16;
    public static float X18 => X / 18;
    public static float X20 => X / 20;
    public static float X24 => X / 24;

    public static float Y => Screen.Size.Y;
    public static float Y2 => Y / 2;
    public static float Y3 => Y / 3;
    public static float Y4 => Y / 4;
    public static float Y6 => Y / 6;
    public static float Y8 => Y / 8;
    public static float Y12 => Y / 12;
    public static float Y16 => Y / 16;
    public static float Y24 => Y / 24;
    public static float Y36 => Y / 36;
}
