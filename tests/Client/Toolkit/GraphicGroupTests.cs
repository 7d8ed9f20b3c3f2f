/*
 * Checks that a GraphicGroup passes its tint and its grey state to the graphics inside it and
 * gives their own materials back afterwards. Each test builds a group from markup, changes it
 * through SetColor or a button, and reads the descendants with ColorsIn or MaterialsIn.
 */
using Solvane.Quorin.Features.UI.EngineUI;

namespace Client.Tests.Toolkit;

public sealed class GraphicGroupTests : ToolkitTest
{
    private static readonly Color Dim = new(0.5f, 0.5f, 0.5f);

    [Fact]
    public void A_group_tints_everything_inside_but_what_it_is_told_to_leave()
    {
        var group = Add<GraphicGroup>(
            "<Panel with='GraphicGroup' GraphicGroup.IgnoreTargets='#own'><ImageElement><ImageElement/></ImageElement><ImageElement name='own'/></Panel>");
        group.SetColor(Dim, false);
        Assert.Equal([Dim, Dim, Color.White], ColorsIn(group));

        // A graphic put deeper into the group stays white until the group collects again, whereas
        // one added directly to the group, as below, is tinted without that call.
        var late = Add<Image>("<ImageElement/>", group.Transform.GetChild(0).SceneObject);
        Assert.Equal(Color.White, late.CanvasRenderer!.Color);
        group.CollectChildGraphic(true);
        Assert.Equal(Dim, late.CanvasRenderer.Color);
        Assert.Equal(Dim, Add<Image>("<ImageElement/>", group.SceneObject).CanvasRenderer!.Color);
    }

    [Fact]
    public void Grey_graphics_get_their_own_materials_back()
    {
        var group = Add<GraphicGroup>("<Panel with='GraphicGroup'><ImageElement Material='Materials/UI-Clippable'/><ImageElement/></Panel>");
        var own = MaterialsIn(group);
        group.SetColor(Color.White, true);
        Assert.All(MaterialsIn(group), static material => Assert.Equal("UI/Gray", material!.Shader.Name));
        // Collects while everything is grey: the group must not take the grey material for the
        // graphics' own, or the return to colour would bring back grey.
        group.CollectChildGraphic(true);
        group.SetColor(Color.White, false);
        Assert.Equal(own, MaterialsIn(group));
    }

    [Fact]
    public void Masked_graphics_stay_masked_in_grey_and_in_colour()
    {
        var group = Add<GraphicGroup>("<Panel with='GraphicGroup'><ImageElement with='AlphaMaskSpriteLight' maskSprite='Ui/BannerMask'/></Panel>");
        // Goes through grey and colour twice, collecting after each change, so that a mask lost on
        // the way back or by a repeated swap would show.
        foreach (var (isGrey, shader) in new[] { (true, "UI/Gray"), (false, "UI/Default"), (true, "UI/Gray"), (false, "UI/Default") })
        {
            group.SetColor(Color.White, isGrey);
            Steps(2);
            group.CollectChildGraphic();
            Steps(2);
            var material = MaterialsIn(group)[0]!;
            Assert.Equal((shader, true), (material.Shader.Name, material.IsKeywordEnabled("ENABLE_ALPHA_MASK_TEX")));
        }
    }

    [Fact]
    public void A_disabled_button_dims_its_whole_content()
    {
        var button = Add<Button>("<Panel with='GraphicGroup, Button'><ImageElement/></Panel>");
        button.Interactable = false;
        // The colour is compared exactly, so a gradual change has to be finished by then.
        Steps(10);
        Assert.Equal([button.Colors.DisabledColor], ColorsIn(button));
    }

    /// <summary>
    /// Reads the colour of the renderer, where the tint arrives, and leaves out the group's own
    /// object. A descendant without a CanvasRenderer would make it throw.
    /// </summary>
    private static Color[] ColorsIn(Component group) => [.. group.SceneObject.Descendants().Select(static item => item.GetComponent<CanvasRenderer>()!.Color)];

    private static Material?[] MaterialsIn(Component group) => [.. group.SceneObject.Descendants().Select(static item => item.GetComponent<Graphic>()!.Material)];
}
