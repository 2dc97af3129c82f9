namespace Marivos;

/// <summary>With <see cref="ShowTip"/> a dialog only reminds of the running search: either button just closes it.</summary>
public enum ShowFindGoodsType
{
    None,
    ShowTip,
}
