/*
 * Edits the SampleParty it is given, without a cancel: rows and name field write to it directly,
 * and its Changed signal updates the might here and the screen behind.
 */
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>Lets the player name the party and choose who goes.</summary>
public sealed class PartyPopup : Component
{
    [Stored] private SceneObject _Row = null!;
    [Stored] private ClipPlayer _Dimmer = null!;
    [Stored] private ClipPlayer _Board = null!;
    [Stored] private TextInput _Name = null!;
    [Stored] private ScrollArea _Heroes = null!;
    [Stored] private Label _Might = null!;

    private bool isClosing;

    /// <summary>What it changes, at once.</summary>
    public SampleParty Party { get; set; } = null!;

    /// <summary>Goes once it has moved out.</summary>
    [Handler]
    public void Close()
    {
        // The popup lives on until its closing clip ends, so a second call in that time must do
        // nothing.
        if (isClosing)
            return;
        isClosing = true;
        Object.GetOrAdd<OpacityGroup>().Interactable = false;
        _Dimmer.Play("fade.out");
        _Board.Play("popup.out", _ => Object.Destroy());
    }

    protected override void OnStart()
    {
        _Name.Text = Party.Name;
        // Party must be set before this runs, as SampleScreen does right after copying the popup.
        foreach (var hero in SampleHeroes.Own)
            _Row.Copy(_Heroes.Content!.Object).Get<PartyRow>()!.Show(hero, Party);
        Party.Changed.Add(ShowMight);
        ShowMight();
    }

    protected override void OnDestroy() => Party.Changed.Remove(ShowMight);

    [Handler]
    private void Rename(string name) => Party.Name = name;

    private void ShowMight() => _Might.Text = Party.Might.Grouped();
}
