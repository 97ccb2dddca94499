/*
 * Probes how popups open from the "Windows" sample screen: it raises the button's click directly,
 * then clicks its place with the pointer, and reports both popup counts, the errors and the fading
 * flag through Assert.Fail.
 */
#pragma warning disable IDE0055
using Brask.Sarvik.UI;
using Engine;
namespace Brask.Tests.UI.Windows;
public sealed class Dbg : UITest
{
    [Fact] public void X()
    {
        SampleScreens.All["Windows"]();
        Frame(60);
        var b = Scenes.All<Button>().First(x => x.Object.GetBelow<Label>()?.Text == "Popup");
        var p = PlaceOf(b.Object);
        var hits = new List<Graphic>();
        Pointer.HitsAt(p, hits);
        b.Click.Raise(); int n1 = WindowsManager.GetWindowCountForLayer(UILayer.POPUP); InputFeed.Click(p); Frame(5); Assert.Fail(n1 + " " + WindowsManager.GetWindowCountForLayer(UILayer.POPUP) + string.Join(";", Errors)+" "+WindowsManager.Instance!.IsFading);
    }
}
