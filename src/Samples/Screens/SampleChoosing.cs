/*
 * Opens a list of sixty made-up heroes, two of them equipped from the start, with room for five.
 * The list reports to this window as its listener, and OnSelectionChange keeps the Go button
 * active only while at least one hero is selected.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Five of sixty heroes are to be chosen.</summary>
internal sealed class SampleChoosing : SarvikWindowController, IGlobalListListener
{
    private const string CELL = "Samples/SampleChoice";

    [Stored] private GlobalListController _Heroes = null!;
    [Stored] private ButtonBaseController _Go = null!;

    [SampleScreen]
    public static void Choosing() => WindowsManager.Open("Samples/SampleChoosing", UILayer.POPUP);

    public void OnSelectionChange(List<string> selectedIds) =>
        _Go.SetState(selectedIds.Count > 0 ? ButtonState.ACTIVE : ButtonState.DISABLED);

    public void NocardTrigger()
    {
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The equipped ids must have the form that SampleChoice builds from its button number.
        _Heroes.Init(new()
        {
            ObjConfigs = SampleHeroes.Make(60).ConvertAll(hero => new GlobalListController.ObjectConfig { ObjPrefab = CELL, ObjConfig = hero }),
            EquippedIds = ["hero1", "hero3"],
            IsMultipleSelect = true,
            MaxSlots = 5,
            Callback = this,
        });
    }

    /// <summary>
    /// With the callback triggered, OnSelectionChange also learns of the empty selection and
    /// disables the button.
    /// </summary>
    [Handler]
    private void Clear() => _Heroes.ClearSelectedCards(triggerCallback: true);
}
