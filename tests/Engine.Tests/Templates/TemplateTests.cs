/*
 * Checks how XML templates become scene objects: wiring of fields and events, nested templates,
 * slots, styles, data records, rectangles and the faults that are logged. Most tests pass markup
 * to Show and examine the object it returns; the same markup can then be loaded as the asset
 * "shown". Further files must be written before Show or Install, which makes them available.
 * HeroCard and Mark are the components being filled, and Errors collects what was logged.
 */
using System.Numerics;

namespace Engine.Tests.Templates;

public class TemplateTests : ContentTest
{
    [Fact]
    public void Names_paths_and_lists_fill_the_fields_of_the_component_above()
    {
        // A name that begins like a field fills that field, wire does the same without naming the
        // object, [] adds to a list in document order, and a dot leads into a record.
        var card = Show("""
            <Rect class="HeroCard" Slot="3" Footer="Row/Foot">
              <Node name="_Portrait" class="Mark"/>
              <Node name="Row">
                <Node wire="_Stars[]" class="Mark"/> <Node wire="_Stars[]" class="Mark"/>
                <Node name="Foot"/>
                <Node wire="_Parts.Icon" class="Mark"/>
              </Node>
            </Rect>
            """).Get<HeroCard>()!;

        Assert.Equal("_Portrait", card.Portrait.Object.Name);
        Assert.Same(card.Object, card.Portrait.Object.Parent);
        // Nothing is named _Might, and since that field is nullable this is no fault.
        Assert.Null(card.Might);
        Assert.Equal(card.Object.Child("Row")!.Children.Take(2), card.Stars.Select(star => star.Object));
        Assert.Equal(card.Object.Child("Row/Foot"), card.Footer);
        Assert.Equal(card.Object.Child("Row")!.Child(3), card.Parts.Icon!.Object);
        Assert.Equal(3, card.Slot);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Events_reach_the_nearest_handler_with_the_constant_or_their_value()
    {
        // A handler without brackets gets the raised value, one with brackets its constant.
        // "Inner:" sends the call to that object, while Press has no handler of its own and
        // reaches the card above it.
        var root = Show("""
            <Node class="HeroCard" Picked="SetSlot; Inner:SetSlot(7)">
              <Node name="Inner" class="HeroCard"/>
              <Node name="Press" class="Mark" Click="OnPick; SetSlot(2)"/>
            </Node>
            """);
        var card = root.Get<HeroCard>()!;
        root.Child("Press")!.Get<Mark>()!.Click.Raise();
        card.Picked.Raise(5);

        // The click comes first and gives "picked" and 2, then the signal passes on its 5.
        Assert.Equal(["picked", 2, 5], card.Calls);
        Assert.Equal([7], root.Child("Inner")!.Get<HeroCard>()!.Calls);
    }

    [Fact]
    public void A_use_overrides_the_nested_template_and_fills_its_slot()
    {
        Write("clips/all.xml", "<Clips><Clip name='shake'/><Clip name='glow'/></Clips>");
        // Caption is opened as another name for the label's Text, and Body is the slot that takes
        // the children given by a use.
        Write("elements/button.xml", """
            <Rect class="Mark" size="200 60" Text="plain" clips="shake">
              <Rect name="Label" class="Mark" open="Caption=Text"/>
              <Rect name="Body" slot="true"/>
            </Rect>
            """);
        Write("popup.xml", """<Rect><Button name="Ok" Caption="Yes"/></Rect>""");
        // The Set reaches into the popup to its button Ok, so its caption must win over the Yes
        // that the popup itself gives.
        var root = Show("""
            <Rect>
              <Button Text="own" Caption="Go" size="100 40" clips="glow"><Rect name="Inside"/></Button>
              <Use template="popup"><Set node="Ok" Caption="Sell"><Rect name="Price"/></Set></Use>
            </Rect>
            """);

        var button = root.Child(0);
        Assert.Equal(("Button", "own", "Go"), (button.Name, button.Get<Mark>()!.Text, button.Child("Label")!.Get<Mark>()!.Text));
        Assert.Equal(new Vector2(100, 40), button.Rect!.SizeDelta);
        // The clips given by the use replace those of the template: shake is gone.
        Assert.Equal("glow", Assert.Single(button.Get<ClipPlayer>()!.Clips).Name);
        Assert.NotNull(button.Child("Body/Inside"));
        var ok = root.Child(1).Child("Ok")!;
        Assert.Equal("Sell", ok.Child("Label")!.Get<Mark>()!.Text);
        Assert.NotNull(ok.Child("Body/Price"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Names_inside_a_nested_template_stay_inside_it()
    {
        Write("card.xml", """<Node class="HeroCard"><Node name="_Portrait" class="Mark" Text="inner"/></Node>""");
        // The inner card already has a portrait of its own, so the one given here goes to the
        // outer card, while _Might goes to the inner card, where the field is still free.
        var root = Show("""
            <Node class="HeroCard">
              <Use template="card"><Node name="_Might" class="Mark"/><Node name="_Portrait" class="Mark" Text="outer"/></Use>
            </Node>
            """);

        var inner = root.Child(0).Get<HeroCard>()!;
        Assert.Equal("inner", inner.Portrait.Text);
        Assert.NotNull(inner.Might);
        Assert.Equal("outer", root.Get<HeroCard>()!.Portrait.Text);
    }

    [Fact]
    public void Styles_build_on_each_other_and_own_attributes_win()
    {
        Write("styles/base.xml", """
            <Styles>
              <Color name="amber" value="#FFC23D"/>
              <Style name="text" Text="styled" Color="amber" Offset="1 2" size="50 20"/>
              <Style name="title" base="text" Color="#FF0000"/>
            </Styles>
            """);
        // Tries three levels: Text is set on the element itself, Color by title over the amber of
        // its base, and Offset.y changes one part of the style's 1 2 and leaves x at 1.
        var root = Show("""<Rect class="Mark" style="title" Text="own" Offset.y="5"/>""");

        var mark = root.Get<Mark>()!;
        Assert.Equal(("own", new Vector2(1, 5), new Color(1, 0, 0)), (mark.Text, mark.Offset, mark.Color));
        Assert.Equal(new Vector2(50, 20), root.Rect!.SizeDelta);
    }

    [Fact]
    public void A_value_from_a_use_shows_its_object_and_one_from_a_style_does_not()
    {
        Write("styles/base.xml", """<Styles><Style name="dark" Tint="#000000"/></Styles>""");
        // Both objects start inactive. Word gets a text from the use and is switched on; Sign gets
        // nothing but the style's colour and stays off.
        Write("elements/plate.xml", """
            <Rect>
              <Rect name="Word" class="Mark" active="false" open="Word=Text Tint=Color"/>
              <Rect name="Sign" class="Mark" active="false" open="Sign=Text Tint=Color"/>
            </Rect>
            """);
        var plate = Show("""<Plate style="dark" Word="Yes"/>""");

        Assert.Equal([true, false], plate.Children.Select(child => child.Active));
        Assert.All(plate.Children, child => Assert.Equal(new Color(0, 0, 0), child.Get<Mark>()!.Color));
    }

    [Fact]
    public void With_takes_records_and_lists_as_elements()
    {
        Write("other.xml", "<Node name=\"Other\"/>");
        // Inner comes after the component that refers to it, so such names must be resolved once
        // the whole template is there.
        var mark = Show("""
            <Node>
              <With class="Mark" Kind="Gilded" Numbers="1 2 3" Template="other.prefab">
                <Text>[{"frame": 4}]</Text>
                <Waves><Wave Foe="imp" Count="3" Flag="Inner"/><Wave><Foe>wolf</Foe></Wave></Waves>
              </With>
              <Node name="Inner" class="Mark"/>
            </Node>
            """).Get<Mark>()!;

        Assert.Equal("[{\"frame\": 4}]", mark.Text);
        Assert.Equal(MarkKind.Gilded, mark.Kind);
        Assert.Equal([1, 2, 3], mark.Numbers);
        // The second wave names no count and has 1.
        Assert.Equal([("imp", 3), ("wolf", 1)], mark.Waves.Select(wave => (wave.Foe, wave.Count)));
        Assert.Equal("Inner", mark.Waves[0].Flag!.Object.Name);
        Assert.Equal("Other", mark.Template!.Name);
        // The extension in "other.prefab" does not matter for finding the template. The field
        // holds the prototype itself, which stands in no scene.
        Assert.Null(mark.Template.Scene);
    }

    [Fact]
    public void Objects_hang_on_joints_by_name()
    {
        Write("knight.xml", """<Node><Node name="hips"><Node name="chest"/></Node></Node>""");
        // The lantern is written under the knight but ends up below the chest, and its position
        // counts from that joint.
        var knight = Show("""<Use template="knight"><Node name="lantern" joint="chest" pos="0 1 0" rot="0 90 0"/></Use>""");

        Assert.Equal(new Vector3(0, 1, 0), knight.Child("hips/chest/lantern")!.Transform.LocalPosition);
    }

    [Fact]
    public void Data_files_are_records_without_an_object()
    {
        // Makes HeroParts known as a root element of its own; Wave goes through the general Data
        // element and its class instead.
        XmlAsset.Add<HeroParts>();
        Write("waves/first.xml", """<Data class="Wave" Foe="imp" Count="3"/>""");
        Write("parts.xml", """<HeroParts Title="own root"/>""");
        Install();

        Assert.Equal(new Wave { Foe = "imp", Count = 3 }, Engine.Assets.Load<Wave>("waves/first"));
        Assert.Equal("own root", Engine.Assets.Load<HeroParts>("parts")!.Title);
    }

    /// <summary>
    /// Insets run left, top, right, bottom. For 1 2 3 4 the rectangle shrinks by 1 + 3 = 4 and 2 +
    /// 4 = 6, and its centre moves by (1 - 3) / 2 = -1 and (4 - 2) / 2 = 1. Where it does not
    /// stretch, as vertically in stretch-top, the inset of 6 moves it down and the height stays 30.
    /// A single number counts for all four sides.
    /// </summary>
    [Theory]
    [InlineData("at='top-left' size='10 20' pos='3 -4'", "0 1 0 1", "3 -4", "10 20")]
    [InlineData("at='stretch'", "0 0 1 1", "0 0", "0 0")]
    [InlineData("at='stretch' inset='1 2 3 4'", "0 0 1 1", "-1 1", "-4 -6")]
    [InlineData("at='stretch-top' size='0 30' inset='8 6 8 0'", "0 1 1 1", "0 -6", "-16 30")]
    [InlineData("at='0 0 0.5 1' inset='4'", "0 0 0.5 1", "0 0", "-8 -8")]
    public void Rectangles_are_placed_by_words(string words, string anchors, string position, string size)
    {
        var rect = Show($"<Rect {words}/>").Rect!;

        // Formatted without regard to the machine's language, so that a half is written 0.5
        // everywhere.
        Assert.Equal(anchors, FormattableString.Invariant($"{rect.AnchorMin.X} {rect.AnchorMin.Y} {rect.AnchorMax.X} {rect.AnchorMax.Y}"));
        Assert.Equal(position, FormattableString.Invariant($"{rect.Position.X} {rect.Position.Y}"));
        Assert.Equal(size, FormattableString.Invariant($"{rect.SizeDelta.X} {rect.SizeDelta.Y}"));
        Assert.Empty(Errors);
    }

    /// <summary>The fault stands in the line of the mark; the sound object behind it appears all the same.</summary>
    [Theory]
    [InlineData("<Node class='Marc'/>", "no class 'Marc'; did you mean 'Mark'")]
    [InlineData("<Node class='Mark' Txt='a'/>", "no field 'Txt'; did you mean 'Text'")]
    [InlineData("<Node class='Mark' Kind='Golden'/>", "MarkKind has no 'Golden'; did you mean 'Gilded'")]
    [InlineData("<Node class='Mark' Offset='1'/>", "'1' is not 2 numbers")]
    [InlineData("<Node class='Mark' Offset='1,5 2'/>", "'1,5' is not a number")]
    [InlineData("<Node class='Mark' Color='ambr'/>", "no colour 'ambr'")]
    [InlineData("<Node class='Mark' Click='Nope'/>", "no handler 'Nope' here or above; there are OnPick, SetSlot")]
    [InlineData("<Node class='Mark' Click='SetSlot'/>", "takes a Int32")]
    [InlineData("<Node class='Mark' Click='SetSlot(x)'/>", "'x' is not a whole number")]
    [InlineData("<Node style='titel'/>", "no style 'titel'")]
    [InlineData("<Node clips='in'/>", "no clip 'in'")]
    [InlineData("<Node joint='chest'/>", "no joint 'chest'")]
    [InlineData("<Node colour='red'/>", "no attribute 'colour'")]
    [InlineData("<Node size='1 1'/>", "rectangles only")]
    [InlineData("<Buttom/>", "no element 'Buttom'")]
    [InlineData("<Use template='showm'/>", "no template 'showm'; did you mean 'shown'")]
    [InlineData("<Use template='shown'/>", "contains itself")]
    [InlineData("<Node template='shown'/>", "no attribute 'template'")]
    [InlineData("<Node slot='true'/><Node slot='true'/>", "already has a slot: Node")]
    [InlineData("<Node name='_Stars' class='Mark'/>", "HeroCard._Stars is a list: write _Stars[]")]
    [InlineData("<Node name='_Nobody'/>", "no component above _Nobody")]
    [InlineData("<Node name='_Portrait'/>", "HeroCard._Portrait takes a Mark, and _Portrait has none")]
    [InlineData("<Node class='Mark'>loose</Node>", "The text 'loose'")]
    public void A_fault_is_logged_with_file_and_line_and_the_rest_appears(string wrong, string expected)
    {
        var root = Show($"<Node class='HeroCard'>\n\n{wrong}\n<Node name='Sound'/></Node>");

        Assert.Contains(expected, Assert.Single(Errors), StringComparison.OrdinalIgnoreCase);
        Assert.Contains("shown.xml:3: ", Errors[0]);
        Assert.NotNull(root.Child("Sound"));
    }

    [Fact]
    public void A_template_nested_too_deeply_is_refused()
    {
        // Recursing through so many levels could overflow the stack, which would end the whole
        // test run; the limit has to refuse the file before that.
        Write("deep.xml", string.Concat(Enumerable.Repeat("<Node>", 100_000)) + string.Concat(Enumerable.Repeat("</Node>", 100_000)));
        Install();
        Assert.Null(Engine.Assets.Load<SceneObject>("deep"));
        Assert.Contains(Errors, error => error.Contains("nested more than 100 deep"));
    }

    /// <summary>
    /// The two objects stand directly in the card in the first case; in the second they come from
    /// outside, through a use of it.
    /// </summary>
    [Theory]
    [InlineData("<Node class='HeroCard'>{0}{0}</Node>")]
    [InlineData("<Node><Use template='open'>{0}{0}</Use></Node>")]
    public void Two_objects_for_one_field_are_a_fault(string template)
    {
        Write("open.xml", "<Node class='HeroCard'/>");
        Show(template.Replace("{0}", "<Node name='_Might' class='Mark'/>", StringComparison.Ordinal));

        Assert.Contains("HeroCard._Might is filled by", Assert.Single(Errors));
    }

    [Fact]
    public void Changes_to_a_prototype_reach_later_copies()
    {
        // Already a copy when the prototype changes, so it keeps the old text; the copy taken
        // afterwards has the new one.
        var first = Show("<Node class='Mark' Text='old'/>").Get<Mark>()!;
        var prototype = Engine.Assets.Load<SceneObject>("shown")!;
        prototype.Get<Mark>()!.Text = "new";

        Assert.Equal(("old", "new"), (first.Text, prototype.Copy().Get<Mark>()!.Text));
    }
}
