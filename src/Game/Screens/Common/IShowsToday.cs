namespace Marivos;

/// <summary>A screen on which something may be had only so often in a day. It may stand open when the next one begins.</summary>
public interface IShowsToday
{
    void BeginDay();
}
