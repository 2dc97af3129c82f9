namespace Marivos;

public enum NotEnoughType
{
    Coin,
    Stamina,
    Diamond,
}
