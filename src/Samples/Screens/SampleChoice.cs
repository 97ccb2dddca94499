/*
 * Links a hero's card to the list that holds it. The list hands over the hero, a button number and
 * a callback; a click on the card passes its id and number to that callback, and SetSelectedObject
 * switches both marks together.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the card on its object be selected.</summary>
internal sealed class SampleChoice : Component, IGlobalListObject
{
    private SceneObject chosen = null!;
    private SceneObject glow = null!;
    private string id = "";
    private int number;
    private Action<string, int>? clicked;

    /// <summary>
    /// Button 3 gets the id "hero3", the form in which SampleChoosing names the equipped heroes.
    /// </summary>
    public void InitListObject(object? config, int buttonId, Action<string, int>? clickCallback, GlobalListController parent)
    {
        (id, number, clicked) = ($"hero{buttonId}", buttonId, clickCallback);
        Get<SampleHeroCell>()!.Show((SampleHero)config!);
    }

    public void SetSelectedObject(bool isSelected) => chosen.Active = glow.Active = isSelected;

    public string GetObjectId() => id;

    /// <summary>
    /// Null, because clicks reach the list through Choose.
    /// </summary>
    public Action<string, int>? GetObjectClick() => null;

    protected override void OnCreate()
    {
        (chosen, glow) = (Object.FindDescendant("Chosen", inactive: true)!, Object.FindDescendant("Glow", inactive: true)!);
        Get<ButtonBaseController>()!.onClick.Add(Choose);
    }

    private void Choose() => clicked?.Invoke(id, number);
}
