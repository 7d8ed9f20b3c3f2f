namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>A tile with a dark name below its picture. Lifted out of its list it takes some paper along, so that the name can still be read.</summary>
public interface IPaperTile;
