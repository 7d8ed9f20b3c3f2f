/*
 * Loads a screen from an XML file, copies it below the root, runs a layout and checks the places
 * and properties that come out. The loaded object is only a template: the copy is what gets laid
 * out, and its children are found by the ids in the file.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Layout;

public sealed class ContentFileTests : LayoutTest
{
    [Fact]
    public void A_screen_can_be_written_down()
    {
        var folder = Directory.CreateTempSubdirectory("content").FullName;
        File.WriteAllText(Path.Combine(folder, "Card.xml"), """
            <Template>
              <DockPanel id="card" Width="50%" Height="200" Padding="10, 5" HorizontalAlignment="Left" VerticalAlignment="Top">
                <ImageElement id="icon" Dock="Left" Width="40" Stretch="Fill" Color="#FF0000" SharedSize="icon"/>
                <TextElement id="name" Dock="Top" Text="茶山" Text.FontSize="20" Alignment="MiddleCenter" Margin="4"/>
                <StackPanel id="rest" Spacing="3" Visibility="Hidden"/>
              </DockPanel>
            </Template>
            """);

        var template = new ContentFolder(folder).Load<DockPanel>("Card")!;
        // The template is fully read by now, so copying must not need the file again.
        Directory.Delete(folder, true);
        var card = template.Copy(Root.Transform);
        Step();

        var (icon, name, rest) = (Find<ImageElement>("icon"), Find<TextElement>("name"), Find<StackPanel>("rest"));
        // Half of the screen's 640 is 320.
        Assert.Equal(new Rectangle(0, 0, 320, 200), Place(card));
        // The padding is 10 at the sides and 5 above and below, which leaves 200 − 10 = 190 for
        // the height.
        Assert.Equal((new Rectangle(10, 5, 40, 190), new Color(1, 0, 0)), (Place(icon), icon.Source!.Color));
        // Left of the text lie 10 of padding, 40 of icon and 4 of margin; above it 5 and 4.
        Assert.Equal((54f, 9f, 20, "茶山"), (Place(name).X, Place(name).Y, name.Source!.FontSize, name.Text));
        // The last child fills what is left, 320 − 20 − 40 = 260. Being hidden it is inactive, but
        // still gets its place.
        Assert.Equal((50f, 260f, false), (Place(rest).X, Place(rest).Width, rest.SceneObject.ActiveSelf));
        Assert.Same(icon, UIElement.GetElement("icon"));
        Assert.True(template.SceneObject.IsTemplate && template.AvailableSize is null);

        T Find<T>(string path)
            where T : Component => card.Transform.Find(path)!.GetComponent<T>()!;
    }
}
