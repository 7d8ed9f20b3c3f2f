/*
 * Checks small page controls by building each from markup, driving it with simulated taps, typing
 * or property changes, and reading the state that results. Add returns the wanted component of the
 * new element, and Steps lets frames pass so that queued input and change handlers can run before
 * an assertion. DeviceServices.Tick is shared by the whole process, so Dispose takes it back
 * before the base class cleans up.
 */
using Solvane.Quorin.Core;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Quorin.Features.UI.EngineUI;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class ControlTests : ToolkitTest
{
    /// <summary>
    /// The hole takes the name of a second component, so a test can put the field together with the
    /// filter it wants to try.
    /// </summary>
    private const string Field = "<ImageElement with='InputField, {0}' Width='300' Height='60' TextComponent='#text'><TextElement name='text' Color='#336699'/></ImageElement>";

    public override void Dispose()
    {
        DeviceServices.Tick = null;
        base.Dispose();
    }

    [Fact]
    public void Emoji_stay_out_of_a_field_that_otherwise_follows_its_own_rule()
    {
        var filter = Add<PreventInputSurrogateCharacter>(string.Format(Field, "PreventInputSurrogateCharacter"));
        var field = filter.GetComponent<InputField>()!;
        // The emoji is a surrogate pair in UTF-16, while 燈 is a single char and therefore passes
        // the filter.
        Write("燈😀a");
        Assert.Equal("燈a", field.Text);

        (field.Text, field.CharacterValidation) = ("", CharacterValidation.Integer);
        // With the filter still on, the field's own Integer rule drops the letter, so 1a2 becomes
        // 12.
        Write("1a2");
        Assert.Equal("12", field.Text);

        (filter.enabled, field.CharacterValidation, field.Text) = (false, CharacterValidation.None, "");
        Write("😀");
        Assert.Equal("😀", field.Text);

        // Types as a player would: the tap needs some frames to give the field focus before the
        // text comes. Deselecting at the end makes the next call start from a field without focus.
        void Write(string text)
        {
            Input.Tap(PlaceOf(field));
            Steps(3);
            Input.Type(text);
            Steps(2);
            EventSystem.Current!.Select(null);
            Steps(1);
        }
    }

    [Fact]
    public void The_player_writes_in_black_and_sees_how_much_room_is_left()
    {
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        var extension = Add<InputFieldExtension>("""
            <ImageElement with='InputField, InputFieldExtension' Width='300' Height='60' TextComponent='#text' Count='#count' CountText='#count/number' CharacterLimit='4'>
              <TextElement name='text' Color='#336699'/>
              <ImagePanel name='count'><TextElement name='number'/></ImagePanel>
            </ImageElement>
            """);
        var field = extension.GetComponent<InputField>()!;
        // Kept from before the selection, because the same colour has to return once the field is
        // left.
        var color = field.TextComponent!.Color;
        field.Select();
        Steps(1);
        Assert.Equal((SolvaneColor.UIFontColor.Black, Visibility.Hidden), (field.TextComponent.Color, extension.Count.Visibility.Value));
        // Two of four characters give 2/4. The counter was hidden while the selected field was
        // empty, so selection alone doesn't show it.
        field.Text = "燈火";
        Steps(1);
        Assert.Equal(("2/4", Visibility.Visible), (extension.CountText.Text, extension.Count.Visibility.Value));
        EventSystem.Current!.Select(null);
        Steps(1);
        Assert.Equal((color, Visibility.Hidden), (field.TextComponent.Color, extension.Count.Visibility.Value));
    }

    [Fact]
    public void A_switch_is_felt_when_it_turns_over()
    {
        var ticks = 0;
        DeviceServices.Tick = () => ticks++;
        var toggle = Add<Toggle>("<ImageElement with='Toggle, UIFeedback'/>");
        // Counted from here, so that ticks during creation don't matter.
        var before = ticks;
        toggle.IsOn = !toggle.IsOn;
        Assert.Equal(before + 1, ticks);
        toggle.GetComponent<UIFeedback>()!.enabled = false;
        toggle.IsOn = !toggle.IsOn;
        Assert.Equal(before + 1, ticks);
    }

    [Fact]
    public void Taps_go_through_a_button_that_can_t_be_hit()
    {
        var behind = Add<Button>("<ImageElement with='Button' Width='200' Height='200'/>");
        // Has the same size as the button and is added after it; the tap must still reach the
        // button, recorded as a single ().
        Add<UIIgnoreHit>("<ImageElement with='UIIgnoreHit' Width='200' Height='200'/>");
        var taps = behind.OnClickAsObservable().Record();
        Input.Tap(PlaceOf(behind));
        Steps(3);
        Assert.Equal("()", taps.ToString());
    }

    [Fact]
    public void A_digit_knows_what_it_is_worth()
    {
        var digit = Add<InputDigitNumElement>(
            "<Panel with='InputDigitNumElement' Plus='#plus' Minus='#minus' Number='#number'><ImageElement name='plus' with='Button'/><ImageElement name='minus' with='Button'/><TextElement name='number'/></Panel>");
        digit.Initialize(3);
        // Place 3 is worth 100, as in 10 to the power of 3 - 1, though the digit shown is 0. At 0
        // it can go up but not down. Place 0 is worth 0, not a fraction.
        Assert.Equal(("0", 100, false, true), (digit.Number.Text, digit.Value, digit.Minus.Interactable, digit.Plus.Interactable));
        digit.Initialize(0);
        Assert.Equal(0, digit.Value);
    }

    [Fact]
    public void Numbers_are_filled_into_texts_of_content_files()
    {
        var format = Add<TextFormat>("<TextElement with='TextFormat' FormatText='{0}/{1}'/>");
        format.Format(3, 10);
        Assert.Equal("3/10", format.GetComponent<TextElement>()!.Text);
    }
}
