/*
 * Checks how a StencilMask picks its sorting order and passes its stencil number to the targets
 * below its object. Tests put sprites, images or an avatar under root, add the mask to root, and
 * read sorting orders and material values back. Changing StencilRef or calling ApplyMask brings
 * the targets up to date afterwards. StateOf reads the two stencil values that tell a mask from a
 * target, and AddTarget makes the sprites.
 */
using Client.Tests.Data;
using Gallery;
using Solvane.Quorin;
using Solvane.Quorin.Features.Mesh2D;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.StencilMask;
using Talmet.Quorin.Asset;

namespace Client.Tests.Toolkit;

public sealed class StencilMaskTests : LoadedGame
{
    private const int OtherLayer = (int)SortingLayer.PopupUI;

    private readonly SceneObject root = new("mask", typeof(BasicMesh2D));

    public override void Dispose()
    {
        EngineObject.DestroyImmediate(root);
        base.Dispose();
    }

    [Theory]
    [InlineData("5 3 4", 2)]
    [InlineData("5 4", 3)]
    [InlineData("", 0)]
    public void A_mask_is_drawn_right_before_its_lowest_target(string orders, int expected)
    {
        // RemoveEmptyEntries lets a row without orders add no targets; otherwise Split would
        // return one blank entry and int.Parse would throw.
        foreach (var order in orders.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            AddTarget(int.Parse(order));
        }

        // Lower than the other orders but on another layer. If the mask counted it, the result
        // would be -8.
        AddTarget(-7, OtherLayer);
        // One below the lowest order on the mask's own layer: 5, 3 and 4 give 2. With no target
        // there it stays 0.
        Assert.Equal(expected, root.AddComponent<StencilMask>().MaskMesh.MeshRenderer.SortingOrder);
    }

    [Fact]
    public void Mask_and_targets_share_a_number_and_others_keep_theirs()
    {
        var (target, other) = (AddTarget(1), AddTarget(1, OtherLayer));
        var mask = root.AddComponent<StencilMask>();
        Assert.Equal((1f, 8f), StateOf(mask.MaskMesh.Material));
        Assert.Equal((1f, 3f), StateOf(target.SharedMaterial!));

        // Joins after the mask was added, so the checks below show that setting StencilRef also
        // reaches targets that came later.
        var late = AddTarget(0);
        mask.StencilRef = 2;
        Assert.Equal(2, StateOf(mask.MaskMesh.Material).Reference);
        Assert.Equal((2f, 3f), StateOf(target.SharedMaterial!));
        Assert.Equal((2f, 3f), StateOf(late.SharedMaterial!));
        Assert.Null(other.SharedMaterial);

        // Has no renderer or graphic to read from, so ApplyMask must get by without one and the
        // layer reads -1.
        var empty = new SceneObject("empty").AddComponent<StencilMaskTarget>();
        empty.ApplyMask(2, 255, 3);
        Assert.Equal((-1, 0), (empty.SortingLayerID, empty.SortingOrder));
    }

    [Fact]
    public void Graphics_get_materials_of_their_own()
    {
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        canvas.SortingOrder = 3;
        canvas.Transform.SetParent(root.Transform);
        var shared = new Material(StencilMaskTargetBase.DefaultMaskTargetShader);
        var images = Enumerable.Range(0, 2).Select(_ => new SceneObject("image", typeof(Image), typeof(StencilMaskTarget)).GetComponent<Image>()!).ToArray();
        Array.ForEach(images, image => image.Material = shared);
        // The first image goes below the mask through the canvas; the second stays outside and
        // shows whether the shared material was touched.
        images[0].Transform.SetParent(canvas.Transform);

        var mask = root.AddComponent<StencilMask>();
        var own = images[0].Material!;
        mask.StencilRef = 9;
        // A new number is written into the copy that the image already has, so references to that
        // material stay good.
        Assert.Same(own, images[0].Material);
        Assert.Equal((9f, 3f), StateOf(own));
        Assert.Equal((1f, 8f), StateOf(images[1].Material!));
        // The canvas gives the image its order, so the mask goes to 3 - 1 = 2.
        Assert.Equal(2, mask.MaskMesh.SortingOrder);

        images[1].AddComponent<AvatarStencilMask>();
        Assert.Equal("StencilMask_Ref1", images[1].Material!.Name);
    }

    [Fact]
    public void An_avatar_is_cut_with_all_that_it_wears()
    {
        var loader = new ContentLoader();
        AssetLoader.AddHandler(loader);
        var avatar = new SceneObject("avatar", typeof(StencilMaskTarget)).AddComponent<AvatarFigure>();
        avatar.Transform.SetParent(root.Transform);
        var mask = root.AddComponent<StencilMask>();
        avatar.Initialize(new(), jobId: 3, stencilMaskEnable: true, isHighResolution: false).Await();
        avatar.SortingOrder = 6;

        // The figure and its order came after the mask was added, so the mask is applied again
        // before its order is read: 6 - 1 = 5.
        mask.ApplyMask();
        Assert.Equal(5, mask.MaskMesh.SortingOrder);
        Assert.All(avatar.GetMaterials(), static material => Assert.Equal((1f, 3f), StateOf(material)));
        AssetLoader.RemoveHandler(loader);
    }

    private static (float Reference, float Comparison) StateOf(Material material) => (material.GetFloat("_Stencil"), material.GetFloat("_StencilComp"));

    private SpriteRenderer AddTarget(int order, int layer = 0)
    {
        var target = new SceneObject("target", typeof(SpriteRenderer), typeof(StencilMaskTarget)).GetComponent<SpriteRenderer>()!;
        target.Transform.SetParent(root.Transform);
        (target.SortingOrder, target.SortingLayerId) = (order, layer);
        return target;
    }
}
