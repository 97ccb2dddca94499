/*
 * Collects the window events of all instances in one static list, so a test can check their order
 * across windows.
 */
using Brask.Sarvik.UI;

namespace Brask.Tests.UI.Windows;

/// <summary>Writes down what it hears.</summary>
public sealed class HeardWindow : WindowController
{
    public static List<string> Heard { get; } = [];

    public override void OnOpen() => Say("opened");

    public override void OnLeave() => Say("left");

    public override void OnReturn() => Say("returned");

    /// <summary>
    /// Drops the six characters of "Tests/" from the object's name: "Tests/First" that opens gives
    /// "First opened".
    /// </summary>
    private void Say(string what) => Heard.Add($"{Object.Name[6..]} {what}");
}
