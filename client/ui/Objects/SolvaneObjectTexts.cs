namespace Solvane.Quorin.Features.SolvaneObject;

public static class SolvaneObjectTexts
{
    /// <summary>For two texts side by side. Money is counted in its own name, so that it needs only the first.</summary>
    public static (string Name, string Num) GetNameAndNum(this ISolvaneObject item) =>
        item.ObjectCategory == ObjectCategory.Gil ? (item.NameWithNumText, "") : (item.Name, item.Num.AsCount());
}
