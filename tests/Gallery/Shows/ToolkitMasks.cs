using Solvane.Quorin.Features.Mesh2D;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.StencilMask;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Round windows in the world, with avatars that are cut by them.</summary>
internal static class ToolkitMasks
{
    [Show("Toolkit/Masks", 0.2f, 0.7f)]
    private static void Begin()
    {
        OpenWorld(4);
        GameData.Load();
        AddWindow(1, "Backgrounds/TownLanternStreet", new(-0.6f, 1.7f), 1);
        var second = AddWindow(2, "Backgrounds/BattleTerraceFar", new(0.6f, -1.7f), 3);
        After(0.4f, () => second.StencilRef = 1);
    }

    private static StencilMask AddWindow(int number, string background, Vector2 place, int job)
    {
        var window = new SceneObject("window").AddComponent<BasicMesh2D>();
        window.Transform.Position = new(place, 0);
        (window.Sprite, window.IsWorldSpace) = (Resources.Load<Sprite>("Ui/RoundButton"), true);
        window.SetSize(340, 340, buildMesh: true);

        var picture = AddTarget<SpriteRenderer>(window, new(0.2f, 0.3f));
        (picture.Sprite, picture.SharedMaterial) = (Resources.Load<Sprite>(background), new(StencilMaskTargetBase.DefaultMaskTargetShader));
        picture.Transform.LocalScale = new(0.6f);
        var avatar = AddTarget<AvatarFigure>(window, new(-0.2f, -2.1f));
        avatar.SetScale(0.7f);
        avatar.Initialize(new(), job, stencilMaskEnable: true, isHighResolution: true).Subscribe(_ =>
        {
            avatar.SortingOrder = 5;
            window.SceneObject.AddComponent<StencilMask>().StencilRef = number;
        });
        Player.Play(() => window.GetComponent<StencilMask>() is not null);
        return window.GetComponent<StencilMask>()!;
    }

    private static T AddTarget<T>(BasicMesh2D window, Vector2 place)
        where T : Component
    {
        var target = new SceneObject("target", typeof(T), typeof(StencilMaskTarget)).GetComponent<T>()!;
        target.Transform.SetParent(window.Transform);
        target.Transform.LocalPosition = new(place, 0);
        return target;
    }
}
